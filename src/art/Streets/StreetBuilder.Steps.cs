namespace Talvo.Art.Streets;

/// <content>Steps on the slopes of a road.</content>
public abstract partial class StreetBuilder
{
    private const float StepHeight = 0.1f;

    /// <summary>Steps reach below the smooth ground on both sides of the road, which is up to one step higher.</summary>
    private const float StepEdge = RoadEdge + 0.09f;

    /// <summary>
    /// Adds the whole road, with level steps where the course slopes. Call it after <see cref="RaiseGround"/>, which would raise the steps
    /// again.
    /// </summary>
    public void AddSteppedRoad(StreetCourse course)
    {
        const float precision = 0.02f;
        var from = 0f;
        for (var to = precision; to < End; to += precision)
        {
            var (step, next) = (StepAt(from), StepAt(to));
            if (next == step)
                continue;
            AddTread(from, to, step);
            if (next.Height > step.Height)
                AddRiser(to, step.Height, next.Height);
            from = to;
        }
        AddRoad(from);

        // Steps lie below the course, so that the runner's feet and the smooth ground beside the road do not sink into them.
        (float Height, float Edge) StepAt(float z)
        {
            var height = course.HeightAt(z);
            return height == course.HeightAt(z + precision)
                ? (height, RoadEdge)
                : (MathF.Max(0, MathF.Floor(height / StepHeight - 0.2f) * StepHeight), StepEdge);
        }

        void AddTread(float near, float far, (float Height, float Edge) step)
        {
            var vertices = Draft.Ground.Vertices;
            var first = vertices.Count;
            AddRoad(near, far);
            for (var i = first; i < vertices.Count; i++)
            {
                var (x, z) = (vertices[i].Position.X, vertices[i].Position.Z);
                var isBelowNextStep = MathF.Max(StepAt(z - precision).Height, StepAt(z + precision).Height) > step.Height;
                vertices[i] = vertices[i] with
                {
                    Position = new(MathF.CopySign(step.Edge, x), step.Height, z),
                    Color = vertices[i].Color.Darker(isBelowNextStep ? 0.35f : 0),
                };
            }
        }
    }

    private void AddRiser(float z, float bottom, float top) =>
        Draft.Ground.AddPanel(
            new(-StepEdge, bottom, z),
            new(StepEdge, bottom, z),
            new(StepEdge, top, z),
            new(-StepEdge, top, z),
            Color.White.Times(RoadBrightness),
            GroundTexture.Road with
            {
                Bottom = z / GroundTexture.RepeatLength,
                Top = (z + top - bottom) / GroundTexture.RepeatLength,
            }
        );
}
