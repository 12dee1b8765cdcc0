/*
 * Generates wide, round and square buttons for the combinations of size, colour and state that All
 * lists. Each factory computes its measures, then returns a recipe whose local Paint function
 * captures them together with the state. Pressing removes the drop shadow and darkens the button;
 * on wide and round buttons it also lowers the face onto the lip. The public name methods give the
 * recipes their names, so other code can reach a sprite by the same settings.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>Button sprites, each in a normal and a pressed state.</summary>
internal static class ButtonSprites
{
    /// <summary>Heights of wide buttons.</summary>
    public static readonly int[] Heights = [100, 130, 160, 212];

    /// <summary>Sizes of square buttons.</summary>
    public static readonly int[] Sizes = [112, 164];

    /// <summary>
    /// Only these combinations exist: wide buttons in each ButtonColor, round ones in blue and red,
    /// square ones in a single colour scheme. The name methods build a string for other
    /// combinations too, but no recipe has that name.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
        [
            .. from height in Heights
            from color in Enum.GetValues<ButtonColor>()
            from isPressed in States(color)
            select Wide(color, height, isPressed),
            .. from color in (ButtonColor[])[ButtonColor.Blue, ButtonColor.Red]
            from isPressed in (bool[])[false, true]
            select Round(color, isPressed),
            .. from size in Sizes from isPressed in (bool[])[false, true] select Square(size, isPressed),
        ];

    /// <summary>
    /// The name is the only key to a variant, so it must contain each setting that changes the
    /// picture. A pressed button ends in the suffix, as in "square 112 pressed".
    /// </summary>
    public static string WideName(ButtonColor color, int height, bool isPressed) => $"button {color} {height}{Suffix(isPressed)}";

    public static string RoundName(ButtonColor color, bool isPressed) => $"round {color}{Suffix(isPressed)}";

    public static string SquareName(int size, bool isPressed) => $"square {size}{Suffix(isPressed)}";

    private static string Suffix(bool isPressed) => isPressed ? " pressed" : "";

    /// <summary>
    /// A disabled button has no pressed sprite, so callers must not ask for one.
    /// </summary>
    private static bool[] States(ButtonColor color) => color == ButtonColor.Disabled ? [false] : [false, true];

    private static SpriteRecipe Wide(ButtonColor color, int height, bool isPressed)
    {
        // The measures scale with the height. At 100 the lip is 8.5, the radius 26 and the cut 30,
        // so each end takes 30 + 10.4 = 40.4 and the width is 88.8, with 8 left between the ends.
        var (lip, radius, cut) = (height * 0.085f, height * 0.26f, height * 0.3f);
        var end = cut + radius * 0.4f;
        var width = 2 * end + 8;
        return new(WideName(color, height, isPressed), width, height, 38, end, end, Paint);

        void Paint(Painter painter)
        {
            var shades = ButtonPalette.Of(color);
            // A pressed face sinks by 80% of the lip: at a height of 100 it moves down 6.8 and
            // leaves 1.7 of the lip visible.
            var top = isPressed ? lip * 0.8f : 0;
            var faceHeight = height - lip;
            using var foot = CutCorner.Outline(0, lip, width, faceHeight, radius, cut);
            using var face = CutCorner.Outline(0, top, width, faceHeight, radius, cut);
            if (!isPressed)
                painter.Blur(foot, Shadow.Fade(0.42f), 14, 0, 10);
            // Both outlines come before both fills. If the face's outline followed the foot's
            // fill, an ink line would cut across the lip.
            painter.Outline(foot, Ink9, 12);
            painter.Outline(face, Ink9, 12);
            painter.Fill(foot, shades.Lip);
            painter.Fill(face, Brush.Vertical(shades.Top, shades.Bottom));
            // The boxes below have square corners, and the pressed tint runs past the bottom of
            // the face; the clip trims them to its shape.
            using (painter.Clip(face))
            {
                painter.Box(0, top, width, faceHeight * 0.48f, Color.White.Fade(color == ButtonColor.Disabled ? 0.06f : 0.17f));
                painter.Box(0, top, width, height * 0.035f, Color.White.Fade(0.6f));
                if (isPressed)
                    painter.Box(0, top, width, height, Color.Hex("2A0A00").Fade(0.14f));
            }
        }
    }

    private static SpriteRecipe Round(ButtonColor color, bool isPressed)
    {
        const float radius = 60;
        const float lip = radius * 0.13f;
        return new(RoundName(color, isPressed), 2 * radius, 2 * radius, 34, 0, 0, Paint);

        void Paint(Painter painter)
        {
            var shades = ButtonPalette.Of(color);
            // The lip is 60 * 0.13 = 7.8, so a pressed face has its centre at 66.24 instead of 60,
            // while the lip stays where it is.
            var middle = radius + (isPressed ? lip * 0.8f : 0);
            if (!isPressed)
                painter.Blur(Paths.Disc(radius, radius + lip, radius), Shadow.Fade(0.45f), 12, 0, 12);
            painter.Circle(radius, radius + lip, radius + 6, Ink9);
            painter.Circle(radius, middle, radius + 6, Ink9);
            painter.Circle(radius, radius + lip, radius, shades.Lip);
            painter.Circle(radius, middle, radius, Brush.Vertical(shades.Top, shades.Bottom));
            painter.Highlight(radius, middle, radius - 6, 6, 0.65f);
            if (isPressed)
                painter.Circle(radius, middle, radius, Color.Hex("2A0A00").Fade(0.14f));
        }
    }

    private static SpriteRecipe Square(int size, bool isPressed)
    {
        return new(SquareName(size, isPressed), size, size, 28, 0, 0, Paint);

        void Paint(Painter painter)
        {
            // There is no lip here, so the shape keeps its place when pressed and only the shadow
            // and the tint tell the states apart.
            using var shape = CutCorner.Outline(0, 0, size, size, size * 0.24f, size * 0.24f);
            if (!isPressed)
                painter.Blur(shape, Shadow.Fade(0.4f), 10, 0, 8);
            painter.Outline(shape, Ink9, 10);
            painter.Fill(shape, Brush.Vertical(Color.Hex("3E5EB4"), Color.Hex("22377A")));
            using (painter.Clip(shape))
            {
                painter.Box(0, 0, size, 5, Color.White.Fade(0.5f));
                if (isPressed)
                    painter.Box(0, 0, size, size, Ink9.Fade(0.3f));
            }
        }
    }
}
