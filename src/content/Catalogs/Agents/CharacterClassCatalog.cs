using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Streets;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class CharacterClassCatalog : Catalog<CharacterClassDataBase, CharacterClassData>
{
    /// <summary>
    /// Duration in seconds. Swipes during a lane change are ignored, so a longer one would lose the second of two quick swipes.
    /// </summary>
    public const float LaneChangeDuration = 0.075f;

    protected override CharacterClassData[] Entries =>
        [
            Class(CharacterClassType.Fast, speed: 13, "FF5A4D", ScreenIcon.ClassFast),
            Class(CharacterClassType.Normal, speed: 12, "FFCB3A", ScreenIcon.ClassNormal),
            Class(CharacterClassType.Slow, speed: 11, "35E0F2", ScreenIcon.ClassSlow),
        ];

    /// <summary>The curve ends well below zero, so that a jump from a height continues into a fall.</summary>
    private static Curve Jump => Curve.Smooth((0, 0), (0.2f, 0.66f), (0.45f, 1), (0.7f, 0.66f), (0.9f, 0), (1, -0.6f));

    /// <summary>Jumps and slides last equally long for all classes, so faster agents cover more distance.</summary>
    private CharacterClassData Class(CharacterClassType type, float speed, string color, ScreenIcon icon) =>
        new()
        {
            Type = type,
            SpriteData = Asset(ItemIcons.NameOf(icon)),
            LocalizationName = $"CharacterClass_{type}",
            ClassColor = Color.Hex(color),
            Speed = speed,
            JumpHeight = 1.7f,
            JumpDistance = speed * 0.8f,
            SwipeSpeed = RoadLayout.LaneWidth / LaneChangeDuration,
            SlideDistance = speed * 0.75f,
            FallingSpeed = 12,
            JumpCurve = Jump,
        };
}
