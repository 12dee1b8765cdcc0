using Talvo.Art.Modelling;

namespace Talvo.Art.Streets;

/// <summary>
/// Layout of an environment's ground texture. It consists of vertical strips that tile along the road, eight times per road. The first
/// third is the plain road surface, and the second third is the same surface with marks such as cracks and drains. The last third contains
/// the environment's other ground surfaces.
/// </summary>
public static class GroundTexture
{
    public const int Width = 3 * RoadWidth;
    public const int Height = 1024;
    public const int RoadWidth = 512;

    /// <summary>The pixel column at which the environment's other ground surfaces start.</summary>
    public const int SurroundingsLeft = 2 * RoadWidth;

    public const float RepeatLength = StreetDraft.Length / 8;

    public static readonly UvArea Road = Strip(left: 0, RoadWidth);
    public static readonly UvArea WornRoad = Strip(left: RoadWidth, RoadWidth);

    /// <summary>Pixel columns of the lines between the lanes.</summary>
    public static readonly float[] LaneLines = [178, 334];

    /// <summary>
    /// Distance in pixels between two marks along the road, which is half a row of the ground mesh. Each mark must fit into this length,
    /// because the next row of the mesh may show the road without marks.
    /// </summary>
    private const float MarkSpacing = Height / RepeatLength * StreetDraft.RowLength / 2;

    public static UvArea Strip(float left, float width) => new((left + 1) / Width, 0, (left + width - 1) / Width, 1);

    /// <summary>
    /// Paints the road surface twice: plain for <see cref="Road"/>, and with evenly spaced marks for <see cref="WornRoad"/>.
    /// </summary>
    /// <param name="paintRoad">Paints the plain surface. It is called twice with the same seed and must paint the same both times.</param>
    /// <param name="marks">
    /// The x coordinate of each mark, and a method that paints the mark around the origin, at most 70 pixels up and down.
    /// </param>
    public static void PaintRoads(Painter painter, Action<Random> paintRoad, params ReadOnlySpan<(float X, Action<Random> Paint)> marks)
    {
        foreach (var left in (ReadOnlySpan<float>)[0, RoadWidth])
        {
            using var _ = painter.Moved(left, 0);
            using var clip = painter.Clip(0, 0, RoadWidth, Height);
            paintRoad(new(4));
        }
        var random = new Random(5);
        for (var i = 0; i < marks.Length; i++)
        {
            using var _ = painter.Moved(RoadWidth + marks[i].X, Height - (i + 0.5f) * MarkSpacing);
            marks[i].Paint(random);
        }
    }
}
