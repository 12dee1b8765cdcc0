using Talvo.Art.Painting;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Parts;

/// <summary>Cards for items: a frame in the colour of their rarity, light behind the icon, a foot for the amount.</summary>
internal static class CardParts
{
    private const float Width = 140;
    private const float Height = 256;

    /// <summary>From the outer edge to the picture.</summary>
    public const float Frame = 11;

    public static IEnumerable<ScreenPart> All =>
        [
            .. Enum.GetValues<CardRarity>()
                .Select(rarity => new ScreenPart(Name(rarity), Width, Height, 36, 64, 64, painter => Card(painter, rarity))),
            new("card light", 200, 200, 0, 0, 0, Light),
            new("card foot", 60, 60, 0, 24, 24, Foot),
            new("card veil", Width, 140, 8, 64, 64, Veil),
        ];

    public static string Name(CardRarity rarity) => $"card {rarity}";

    /// <summary>Of the frame's light edge, its top and its foot.</summary>
    public static (Color Light, Color Top, Color Foot) ShadesOf(CardRarity rarity) =>
        rarity switch
        {
            CardRarity.Common => (Color.Hex("C9D8FA"), Color.Hex("8FA6DC"), Color.Hex("4A63A6")),
            CardRarity.Rare => (Color.Hex("BDF0FF"), Color.Hex("5FD3FF"), Color.Hex("1B6FE0")),
            CardRarity.Epic => (Color.Hex("EBCBFF"), Color.Hex("C07BFF"), Color.Hex("6A26D9")),
            _ => (Color.Hex("FFF0B0"), Color.Hex("FFD45A"), Color.Hex("F07A12")),
        };

    private static void Card(Painter painter, CardRarity rarity)
    {
        var (light, top, foot) = ShadesOf(rarity);
        using var frame = CutCorner.Outline(0, 0, Width, Height, 30, 46);
        using var picture = CutCorner.Outline(Frame, Frame, Width - 2 * Frame, Height - 2 * Frame, 21, 40);
        painter.Blur(frame, Shadow.Fade(0.45f), 14, 0, 12);
        painter.Outline(frame, Ink9, 14);
        painter.Fill(frame, PanelParts.RunDown(light, top, foot));
        painter.Fill(picture, PanelParts.RunDown(top, top.Mix(foot, 0.5f), foot));
    }

    /// <summary>A bright middle, eight rays, and the icon's shadow on the ground. They fade before the card's edges.</summary>
    private static void Light(Painter painter)
    {
        const float middle = 100;
        var white = Color.White;
        painter.Circle(middle, middle, 100, Brush.Outwards(white.Fade(0.5f), white.Fade(0)));
        for (var ray = 0; ray < 8; ray++)
        {
            var (from, to) = (ray * MathF.PI / 4 + 0.2f, ray * MathF.PI / 4 + 0.46f);
            using var shape = Outlines.Polygon(
                middle,
                middle,
                middle + 150 * MathF.Cos(from),
                middle + 150 * MathF.Sin(from),
                middle + 150 * MathF.Cos(to),
                middle + 150 * MathF.Sin(to)
            );
            using (painter.Within(shape))
                painter.Circle(middle, middle, 100, Brush.Outwards(white.Fade(0.12f), white.Fade(0.1f), white.Fade(0)));
        }
        painter.Blur(Outlines.Oval(middle, middle + 66, 54, 10), Color.Hex("0A0F30").Fade(0.55f), 8);
    }

    /// <summary>Square at the top, with the round lower corners of the picture.</summary>
    private static void Foot(Painter painter)
    {
        using var _ = painter.Within(0, 0, 60, 60);
        painter.Fill(Outlines.RoundedBox(0, -30, 60, 90, 21), Ink9.Fade(0.62f));
    }

    /// <summary>Over a card that the player cannot have yet.</summary>
    private static void Veil(Painter painter) => painter.Fill(CutCorner.Outline(0, 0, Width, 140, 30, 46), Ink9.Fade(0.55f));
}
