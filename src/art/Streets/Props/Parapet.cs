/*
 * Builds a wall around x = 0 that takes its height from the course at each z. Build cuts the
 * length into equal sections, and each gets an outer face, an inner face and a coping, with a pier
 * at both ends if wanted. PointAt gives the road point at a section boundary, and Aside shifts
 * such points to the corners of the panels.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>A low wall with a coping that follows a road's slope. Its masonry reaches down into the water.</summary>
public sealed record Parapet(StreetCourse Course, float From, float To, UvArea Masonry)
{
    private const float SectionLength = 2.5f;
    private const float Height = 0.72f;
    private const float Thickness = 0.24f;
    private const float Foot = -1.4f;

    /// <summary>Adds a pier at each end.</summary>
    public bool HasPiers { get; init; } = true;

    public Color Coping { get; init; } = StreetColors.PaleStone;

    /// <param name="outwards">1 if the water is on the right, -1 if it is on the left.</param>
    public MeshBuilder Build(float outwards)
    {
        var parapet = new MeshBuilder();
        // Rounding up keeps sections at or below SectionLength: 6 m gives 3 sections of 2 m. To
        // must be greater than From, because PointAt divides by this count.
        var sections = (int)MathF.Ceiling((To - From) / SectionLength);
        var (outside, inside) = (0f, -outwards * Thickness);
        for (var section = 0; section < sections; section++)
        {
            var (near, far) = (PointAt(section), PointAt(section + 1));
            // Aside adds the road height again, so subtracting it here keeps the outer foot at y =
            // -1.4 on any slope. The inner face starts at the road.
            AddWall(parapet, near, far, outside, Foot - near.Y, Foot - far.Y, Height, outwards);
            AddWall(parapet, near, far, inside, 0, 0, Height, -outwards);
            parapet.AddPanel(
                Aside(near, inside + outwards * -0.05f, Height),
                Aside(near, outside + outwards * 0.05f, Height),
                Aside(far, outside + outwards * 0.05f, Height),
                Aside(far, inside + outwards * -0.05f, Height),
                Coping
            );
        }
        foreach (var end in (ReadOnlySpan<Vector3>)(HasPiers ? [PointAt(0), PointAt(sections)] : []))
            parapet.AddBeveledBox(
                end + new Vector3(inside / 2 - outwards * 0.02f - 0.22f, 0, -0.22f),
                end + new Vector3(inside / 2 - outwards * 0.02f + 0.22f, Height + 0.2f, 0.22f),
                0.04f,
                Coping
            );
        return parapet;

        Vector3 PointAt(int section)
        {
            var z = float.Lerp(From, To, section / (float)sections);
            return new(0, Course.HeightAt(z), z);
        }
    }

    private static Vector3 Aside(Vector3 point, float x, float y) => point + new Vector3(x, y, 0);

    private void AddWall(MeshBuilder mesh, Vector3 near, Vector3 far, float x, float nearFoot, float farFoot, float top, float facing)
    {
        // Swapping the ends reverses the order of the corners, which turns the panel to the other
        // side. The feet must swap with them, or the wall would slant wrongly on a slope.
        var (left, right) = facing > 0 ? (near, far) : (far, near);
        var (leftFoot, rightFoot) = facing > 0 ? (nearFoot, farFoot) : (farFoot, nearFoot);
        mesh.AddPanel(
            Aside(left, x, leftFoot),
            Aside(right, x, rightFoot),
            Aside(right, x, top),
            Aside(left, x, top),
            Color.White,
            Masonry.Part(0, 0, 0.5f, 1)
        );
    }
}
