using Talvo.Art;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class CharacterClassCatalog : Catalog<CharacterClassDataBase, CharacterClassData>
{
    protected override CharacterClassData[] Entries =>
        [
            Class(CharacterClassType.Fast, speed: 13, "FF5A4D"),
            Class(CharacterClassType.Normal, speed: 12, "FFCB3A"),
            Class(CharacterClassType.Slow, speed: 11, "35E0F2"),
        ];

    /// <summary>Ends far below the road, so that a jump off a height goes over into a fall.</summary>
    private static Curve Jump => Curve.Smooth((0, 0), (0.2f, 0.66f), (0.45f, 1), (0.7f, 0.66f), (0.9f, 0), (1, -0.6f));

    /// <summary>Faster agents jump and slide as long, and so farther.</summary>
    private static CharacterClassData Class(CharacterClassType type, float speed, string color) =>
        new()
        {
            Type = type,
            LocalizationName = $"CharacterClass_{type}",
            ClassColor = Color.Hex(color),
            Speed = speed,
            JumpHeight = 1.7f,
            JumpDistance = speed * 0.8f,
            SwipeSpeed = 8,
            SlideDistance = speed * 0.75f,
            FallingSpeed = 12,
            JumpCurve = Jump,
        };
}
