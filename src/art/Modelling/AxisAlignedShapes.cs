namespace Talvo.Art.Modelling;

/// <summary>Axis-aligned quads and boxes, given by named measures. Those along z are subdivided to follow the world curve.</summary>
internal static class AxisAlignedShapes
{
    private const float SectionLength = 5;

    extension(MeshBuilder mesh)
    {
        /// <summary>Adds a box centred on (x, z).</summary>
        public void AddBlock(float width, float depth, float bottom, float top, Color color, float x = 0, float z = 0) =>
            mesh.AddBox(new(x - width / 2, bottom, z - depth / 2), new(x + width / 2, top, z + depth / 2), color);

        /// <summary>Adds a quad that faces the runner.</summary>
        public void AddFront(float left, float right, float bottom, float top, float z, Color color, UvArea area, int rows = 1) =>
            mesh.AddPanel(new(left, bottom, z), new(right, bottom, z), new(right, top, z), new(left, top, z), color, area, rows: rows);

        /// <summary>Adds a quad that faces +x, with the texture stretched over its whole length.</summary>
        public void AddSide(float from, float to, float bottom, float top, float x, Color color, UvArea area, int rows = 1) =>
            mesh.AddPanel(
                new(x, bottom, from),
                new(x, bottom, to),
                new(x, top, to),
                new(x, top, from),
                color,
                area,
                SectionsOf(to - from),
                rows
            );

        /// <summary>Adds a horizontal surface on which the texture repeats in tiles.</summary>
        public void AddFloor(float left, float right, float from, float to, float y, Color color, UvArea area)
        {
            foreach (var (x0, x1) in Sections(left, right))
            foreach (var (near, far) in Sections(from, to))
                mesh.AddPanel(
                    new(x0, y, near),
                    new(x1, y, near),
                    new(x1, y, far),
                    new(x0, y, far),
                    color,
                    area,
                    rows: SectionsOf(far - near, SectionLength / 2)
                );
        }

        /// <summary>Extrudes an open (x, y) profile along z. The visible side is on the right of the direction of travel.</summary>
        public void AddMoulding(ReadOnlySpan<Vector2> profile, float from, float to, Color color)
        {
            for (var i = 1; i < profile.Length; i++)
                mesh.AddPanel(
                    new(profile[i - 1], from),
                    new(profile[i - 1], to),
                    new(profile[i], to),
                    new(profile[i], from),
                    color,
                    UvArea.Plain,
                    SectionsOf(to - from)
                );
        }
    }

    /// <summary>Splits a range into equal parts of at most the given length.</summary>
    public static IEnumerable<(float From, float To)> Sections(float from, float to, float length = SectionLength)
    {
        var count = SectionsOf(to - from, length);
        for (var i = 0; i < count; i++)
            yield return (float.Lerp(from, to, i / (float)count), float.Lerp(from, to, (i + 1f) / count));
    }

    private static int SectionsOf(float total, float length = SectionLength) => (int)MathF.Ceiling(total / length);
}
