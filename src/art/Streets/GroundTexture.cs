using Talvo.Art.Modelling;

namespace Talvo.Art.Streets;

/// <summary>
/// Layout of an environment's ground texture: strips side by side that repeat along the road, eight times per road. The road comes first,
/// then a copy of it with marks of wear; the last third is the environment's own.
/// </summary>
public static class GroundTexture
{
    public const int Width = 3 * RoadWidth;
    public const int Height = 1024;
    public const int RoadWidth = 512;

    /// <summary>The pixel column at which the environment's own strips start.</summary>
    public const int SurroundingsLeft = 2 * RoadWidth;

    public const float RepeatLength = StreetDraft.Length / 8;

    public static readonly UvArea Road = Strip(left: 0, RoadWidth);
    public static readonly UvArea WornRoad = Strip(left: RoadWidth, RoadWidth);

    /// <summary>Pixel columns of the lines between the lanes.</summary>
    public static readonly float[] LaneLines = [178, 334];

    /// <summary>Length in pixels of a stretch that has one mark. No mark may cross its ends, because the next stretch may not be worn.</summary>
    private const float MarkSpacing = Height / RepeatLength * StreetDraft.RowLength / 2;

    public static UvArea Strip(float left, float width) => new((left + 1) / Width, 0, (left + width - 1) / Width, 1);

    /// <summary>Paints the road, and its copy with one mark after the other along it.</summary>
    /// <param name="paintRoad">Must paint the same with the same random numbers.</param>
    /// <param name="marks">Each with its pixel column. They paint around the origin, at most 70 pixels up and down.</param>
    public static void PaintRoads(Painter painter, Action<Random> paintRoad, params ReadOnlySpan<(float X, Action<Random> Paint)> marks)
    {
        foreach (var left in (ReadOnlySpan<float>)[0, RoadWidth])
        {
            using var _ = painter.Move(left, 0);
            using var clip = painter.Clip(0, 0, RoadWidth, Height);
            paintRoad(new(4));
        }
        var random = new Random(5);
        for (var i = 0; i < marks.Length; i++)
        {
            using var _ = painter.Move(RoadWidth + marks[i].X, Height - (i + 0.5f) * MarkSpacing);
            marks[i].Paint(random);
        }
    }
}
