/*
 * Paints the parts of input controls and a gauge needle at fixed sizes. The two switch sprites
 * come from one method with a flag, so their track and knob keep the same geometry and only side,
 * colours and symbol differ. The tick box and its mark are separate sprites of the same 84 by 84
 * size, so the mark can lie over the box unshifted.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>Sprites of switches, sliders, tick boxes and gauges.</summary>
internal static class ControlSprites
{
    public static IEnumerable<SpriteRecipe> All =>
        [
            new(ScreenSprite.SwitchOn, 216, 100, 12, 0, 0, painter => Switch(painter, isOn: true)),
            new(ScreenSprite.SwitchOff, 216, 100, 12, 0, 0, painter => Switch(painter, isOn: false)),
            new(ScreenSprite.SliderHandle, 100, 100, 28, 0, 0, SliderHandle),
            new(ScreenSprite.TickBox, 84, 84, 8, 0, 0, TickBox),
            new(ScreenSprite.TickMark, 84, 84, 20, 0, 0, painter => painter.Rod(Shape("M16 40 L37 62 L80 6"), "7BEB72", 17)),
            new(
                ScreenSprite.Needle,
                36,
                72,
                6,
                0,
                0,
                painter => painter.Solid(Shape("M18 0 L32 56 A14 14 0 1 1 4 56 Z"), "FFFFFF", "FF5A4E", edge: 4)
            ),
        ];

    private static void Switch(Painter painter, bool isOn)
    {
        var track = Paths.RoundedBox(0, 6, 216, 88, 44);
        // The two positions mirror each other around the middle: 216 - 170 = 46.
        var knobX = isOn ? 170 : 46;
        painter.Outline(track, Ink9, 12);
        painter.Fill(
            track,
            isOn ? Brush.Vertical(Color.Hex("169A4A"), Color.Hex("5CE06A")) : Brush.Vertical(Color.Hex("141F4A"), Color.Hex("34467E"))
        );
        // The symbol goes in the half that the knob leaves free. When on, the tick ends at 92 and
        // the knob's ink starts at 119; when off, the ink ends at 97 and the cross starts at 132.
        if (isOn)
            painter.Stroke(Shape("M48 51 L64 67 L92 35"), Color.White, 12);
        else
            painter.Stroke(Shape("M132 35 L162 65 M162 35 L132 65"), Color.Hex("8F9CC4"), 11);
        painter.Circle(knobX, 50, 51, Ink9);
        painter.Circle(knobX, 50, 45, Color.Hex(isOn ? "9DB4E6" : "66749F"));
        // The oval ends at 87 and the disc below it at 95, which leaves a darker crescent of 8
        // that makes the knob look thick.
        painter.Oval(
            knobX,
            46,
            44,
            41,
            isOn ? Brush.Vertical(Color.White, Color.Hex("DCE6FF")) : Brush.Vertical(Color.Hex("D3DBF2"), Color.Hex("9AA8D0"))
        );
    }

    private static void SliderHandle(Painter painter)
    {
        var gold = ButtonPalette.Of(ButtonColor.Gold);
        painter.Blur(Paths.Disc(50, 50, 50), Shadow.Fade(0.45f), 7, 0, 8);
        painter.Circle(50, 50, 52, Ink9);
        painter.Circle(50, 50, 46, gold.Lip);
        // As on the switch's knob, the oval stops short of the disc (88 against 96), so the lip
        // colour shows at the bottom.
        painter.Oval(50, 46, 45, 42, Brush.Vertical(gold.Top, gold.Bottom));
        painter.Highlight(50, 48, 38, 5, 0.7f);
        painter.Stroke(Shape("M39 33 L25 47 L39 61 M61 33 L75 47 L61 61"), gold.Text, 8);
    }

    private static void TickBox(Painter painter)
    {
        var box = CutCorner.Outline(0, 0, 84, 84, 18, 20);
        painter.Outline(box, Ink9, 14);
        painter.Fill(box, Brush.Vertical(Color.Hex("0A1230"), Ink7));
        // This outline is narrower than the ink one and goes on last, so the ink remains as a rim
        // around it.
        painter.Outline(box, SecondText, 6);
    }
}
