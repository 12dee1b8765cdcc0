using SkiaSharp;

namespace Talvo.Art.Painting;

/// <summary>Paints the paving of roads. All patterns tile vertically.</summary>
public static class Paving
{
    extension(Painter painter)
    {
        /// <summary>Paints a herringbone pattern of stones that are twice as long as wide.</summary>
        /// <param name="courses">Number of stones along the texture's height.</param>
        public void PaintHerringbone(float width, float textureHeight, int courses, Color light, Color dark, Random random)
        {
            var stone = textureHeight / (courses * MathF.Sqrt(2));
            var columns = (int)MathF.Ceiling(width / stone / MathF.Sqrt(8)) + 1;
            using var _ = painter.Moved(0, 0, angle: 45);
            for (var column = 0; column < columns; column++)
            for (var course = 0; course < courses; course++)
            {
                var (lying, standing) = (light.Mix(dark, random.NextSingle()), light.Mix(dark, random.NextSingle()));
                for (var repeat = -1; repeat <= 1; repeat++)
                {
                    var y = (course - 2 * column + repeat * courses) * stone;
                    var x = y + 4 * column * stone;
                    painter.PaintSlab(x, y, 2 * stone, stone, lying);
                    painter.PaintSlab(x + 2 * stone, y - stone, stone, 2 * stone, standing);
                }
            }
        }

        /// <summary>Paints large square slabs with a small diamond-shaped inlay at each corner.</summary>
        /// <param name="joints">X coordinates of the vertical joints, including the left and the right edge.</param>
        public void PaintSquares(
            ReadOnlySpan<float> joints,
            float textureHeight,
            int rows,
            Color light,
            Color dark,
            Color inlay,
            Random random
        )
        {
            const float diamond = 13;
            var height = textureHeight / rows;
            for (var column = 1; column < joints.Length; column++)
            for (var row = 0; row < rows; row++)
            {
                var (left, right) = (joints[column - 1], joints[column]);
                painter.PaintSlab(left, row * height, right - left, height, light.Mix(dark, random.NextSingle()));
            }
            foreach (var x in joints)
                for (var row = 0; row <= rows; row++)
                {
                    using var edge = Diamond(x, row * height, diamond + 2.5f);
                    using var face = Diamond(x, row * height, diamond);
                    painter.Fill(edge, dark.Darker(0.2f));
                    painter.Fill(face, inlay);
                }
        }

        /// <summary>Paints irregular stones, which are the Voronoi cells of a jittered grid. Returns the vertices of the cells.</summary>
        public List<Vector2> PaintFlagstones(
            float left,
            float right,
            float textureHeight,
            int columns,
            int rows,
            Color light,
            Color dark,
            Random random
        )
        {
            const float disorder = 0.34f;
            const float rounding = 5;
            const float joint = 2;
            var size = new Vector2((right - left) / columns, textureHeight / rows);
            var centers = new Vector2[columns, rows];
            for (var column = 0; column < columns; column++)
            for (var row = 0; row < rows; row++)
            {
                var shift = new Vector2(random.Between(-disorder, disorder), random.Between(-disorder, disorder) + column % 2 * 0.5f);
                centers[column, row] = new Vector2(left, 0) + (new Vector2(column + 0.5f, row + 0.5f) + shift) * size;
            }
            var corners = new List<Vector2>();
            for (var column = 0; column < columns; column++)
            for (var row = 0; row < rows; row++)
            {
                var color = light.Mix(dark, random.NextSingle());
                PaintLayer(CellAt(column, row, joint + rounding), shift: 0, color.Darker(0.16f));
                PaintLayer(CellAt(column, row, joint + rounding + 1), shift: -1, color.Lighter(0.30f));
                PaintLayer(CellAt(column, row, joint + rounding + 2), shift: 0.5f, color);
                corners.AddRange(CellAt(column, row, inset: 0));
            }
            return corners;

            // The round line joins of the outline give the stones rounded corners.
            void PaintLayer(List<Vector2> outline, float shift, Color color)
            {
                using var stone = Paths.Polygon(outline.Select(corner => corner with { Y = corner.Y + shift }));
                foreach (var repeat in (ReadOnlySpan<float>)[-textureHeight, 0, textureHeight])
                {
                    using var _ = painter.Moved(0, repeat);
                    painter.Fill(stone, color);
                    painter.Outline(stone, color, 2 * rounding);
                }
            }

            // Computes a Voronoi cell: clips a box at the perpendicular bisectors between the cell's centre and its neighbours.
            List<Vector2> CellAt(int column, int row, float inset)
            {
                var center = centers[column, row];
                var (top, bottom) = (center.Y - 3 * size.Y, center.Y + 3 * size.Y);
                List<Vector2> cell =
                [
                    new(left + inset, top),
                    new(right - inset, top),
                    new(right - inset, bottom),
                    new(left + inset, bottom),
                ];
                for (var nextColumn = Math.Max(0, column - 2); nextColumn <= Math.Min(columns - 1, column + 2); nextColumn++)
                for (var nextRow = row - 2; nextRow <= row + 2; nextRow++)
                {
                    if ((nextColumn, nextRow) == (column, row))
                        continue;
                    var wrapped = (nextRow + rows) % rows;
                    var neighbour = centers[nextColumn, wrapped] + new Vector2(0, (nextRow - wrapped) * size.Y);
                    var outward = Vector2.Normalize(neighbour - center);
                    cell = CutOff(cell, (center + neighbour) / 2 - outward * inset, outward);
                }
                return cell;
            }
        }
    }

    private static SKPath Diamond(float x, float y, float radius) =>
        Paths.Polygon(x, y - radius, x + radius, y, x, y + radius, x - radius, y);

    /// <summary>
    /// Clips a convex polygon at a line, which is given by a point and its normal. Removes the part on the side of the normal.
    /// </summary>
    private static List<Vector2> CutOff(List<Vector2> polygon, Vector2 point, Vector2 normal)
    {
        var rest = new List<Vector2>();
        for (var i = 0; i < polygon.Count; i++)
        {
            var (from, to) = (polygon[i], polygon[(i + 1) % polygon.Count]);
            var (fromHeight, toHeight) = (Vector2.Dot(from - point, normal), Vector2.Dot(to - point, normal));
            if (fromHeight <= 0)
                rest.Add(from);
            if (fromHeight <= 0 != toHeight <= 0)
                rest.Add(Vector2.Lerp(from, to, fromHeight / (fromHeight - toHeight)));
        }
        return rest;
    }
}
