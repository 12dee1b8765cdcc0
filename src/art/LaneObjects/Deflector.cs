using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A slanted, padded rail that pushes the runner into the lane to the right. It starts at the origin.</summary>
public static class Deflector
{
    public const float Height = 0.8f;
    public const float Length = 1.2f;

    private const float HalfRail = 0.8f;

    public static MeshBuilder Build()
    {
        const float bottom = 0.14f;
        const float top = Height - 0.04f;
        var rail = new MeshBuilder();
        rail.AddBeveledBox(
            new(-HalfRail, bottom - 0.02f, 0),
            new(HalfRail, top + 0.02f, 0.14f),
            0.04f,
            LaneObjectColors.ForwardDark,
            0.25f
        );

        // The vertex order turns the forward sign so that its chevrons point to the right.
        const float half = HalfRail - 0.06f;
        rail.AddPanel(
            new(-half, top, -0.015f),
            new(-half, bottom, -0.015f),
            new(half, bottom, -0.015f),
            new(half, top, -0.015f),
            Color.White.Emissive(0.5f),
            LaneObjectAtlas.ForwardSign.Part(0.22f, 0, 0.78f, 1)
        );
        foreach (var x in (ReadOnlySpan<float>)[-HalfRail, HalfRail])
        {
            var post = new MeshBuilder();
            post.AddLathe(
                [new(0.14f, 0), new(0.09f, 0.1f), new(0.09f, Height), new(0, Height)],
                8,
                LaneObjectColors.Steel,
                isFaceted: true
            );
            post.Add(WarningLamp.Build(0.09f, LaneObjectAtlas.ForwardLamp), Pose.At(0, Height, 0));
            rail.Add(post, Pose.At(x, 0, 0.06f));
        }
        return new MeshBuilder().Add(rail, Pose.At(0, 0, Length / 2, yaw: -45));
    }
}
