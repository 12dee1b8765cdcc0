using Talvo.Art.Modelling;

namespace Talvo.Art.Streets;

/// <summary>
/// Layout of an environment's ground texture: strips side by side that repeat along the road, eight times per road. The road fills the left
/// half; the right half is the environment's own.
/// </summary>
public static class GroundTexture
{
    public const int Size = 1024;
    public const int RoadWidth = Size / 2;
    public const float RepeatLength = StreetDraft.Length / 8;

    public static readonly UvArea Road = Strip(left: 0, RoadWidth);

    /// <summary>Pixel columns of the lines between the lanes.</summary>
    public static readonly float[] LaneLines = [178, 334];

    public static UvArea Strip(float left, float width) => UvArea.OfPixels(left, 0, width, Size, Size);
}
