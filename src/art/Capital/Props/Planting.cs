/*
 * Builds hedges, tulip beds and clipped cones. Hedge and TulipBed both go through Mound, which
 * extrudes one chamfered profile along z in textured sections, and differ in size, colour and
 * texture area. Topiary is lathed instead and gets its leaves by projection.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Capital.Props;

/// <summary>Hedges and flower beds. They run along z from the origin, centred on x = 0.</summary>
public static class Planting
{
    private const float SectionLength = 3;

    public static MeshBuilder Hedge(float length, float width = 0.7f, float height = 0.75f) =>
        Mound(
            length,
            width,
            height,
            shoulder: 0.16f,
            CapitalColors.Hedge,
            CapitalAtlas.Leaves.Part(0, 0, 1, MathF.Min(1, (width + height) / 3))
        );

    /// <summary>A bed of tulips in bands of colour, with a stone edge.</summary>
    public static MeshBuilder TulipBed(float length, float width = 1.3f)
    {
        const float kerb = 0.1f;
        var bed = Mound(length, width, height: 0.42f, shoulder: 0.26f, Color.White, CapitalAtlas.Tulips);
        // The edge sticks out by kerb on all four sides, so the bed is 0.1 longer at either end
        // than length.
        bed.AddBox(new(-width / 2 - kerb, 0, -kerb), new(width / 2 + kerb, 0.14f, length + kerb), CapitalColors.Stone);
        return bed;
    }

    /// <summary>A cone of clipped box in a stone tub, centred on the origin.</summary>
    public static MeshBuilder Topiary()
    {
        const float tubHeight = 0.5f;
        var box = new MeshBuilder();
        box.AddLathe([new(0.2f, tubHeight), new(0.44f, tubHeight + 0.3f), new(0.3f, 1.4f), new(0, 2.1f)], segments: 7, CapitalColors.Hedge);
        // The projection has to come before the tub is added, or the stone would get leaves too.
        var topiary = box.ProjectTextureFromAllSides(CapitalAtlas.Leaves.Part(0, 0, 0.3f, 0.55f));
        topiary.AddBlock(width: 0.62f, depth: 0.62f, bottom: 0, top: tubHeight, CapitalColors.Stone);
        return topiary;
    }

    /// <summary>A box with chamfered top edges; the texture wraps once around its profile in every section.</summary>
    private static MeshBuilder Mound(float length, float width, float height, float shoulder, Color color, UvArea area)
    {
        var mound = new MeshBuilder();
        var half = width / 2;
        // Runs from the right foot over the top to the left foot. The shoulder must not exceed
        // half the width or the height, or the outline crosses itself.
        Vector2[] profile =
        [
            new(half, 0),
            new(half, height - shoulder),
            new(half - shoulder, height),
            new(shoulder - half, height),
            new(-half, height - shoulder),
            new(-half, 0),
        ];
        // Measures the box without chamfers, which is longer than the real outline, so around
        // stays below 1: the default hedge reaches about 0.91.
        var perimeter = width + 2 * height;
        foreach (var (near, far) in AxisAlignedShapes.Sections(0, length, SectionLength))
        {
            // Each section has its own vertices, because the texture starts again at 0. The index
            // of the first has to be read before they are added.
            var (first, around) = (mound.Vertices.Count, 0f);
            for (var i = 0; i < profile.Length; i++)
            {
                // For i = 0 the point is compared with itself, so around starts at 0.
                around += Vector2.Distance(profile[i], profile[Math.Max(0, i - 1)]) / perimeter;
                var normal = new Vector3(profile[i].X / half, profile[i].Y / height + 0.2f, 0);
                mound.AddVertex(new(profile[i], near), normal, color, area.At(0, around));
                mound.AddVertex(new(profile[i], far), normal, color, area.At(1, around));
            }
            mound.AddGrid(first, columns: 1, rows: profile.Length - 1);
        }
        // Closes the end at z = 0 with a fan of four triangles, which works because the profile is
        // convex. It needs its own vertices, as their normals point along z.
        var cap = mound.Vertices.Count;
        foreach (var point in profile)
            mound.AddVertex(new(point, 0), -Vector3.UnitZ, color, area.At((point.X + half) / SectionLength, point.Y / perimeter));
        for (var i = 2; i < profile.Length; i++)
            mound.AddTriangle(cap, cap + i - 1, cap + i);
        return mound;
    }
}
