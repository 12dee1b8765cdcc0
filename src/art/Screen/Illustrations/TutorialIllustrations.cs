using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Illustrations;

/// <summary>The keys, the ring and the speakers' badge of the tutorials, each in a box that is 100 high.</summary>
internal static class TutorialIllustrations
{
    /// <summary>An up-arrow key. The sprite is white so that it can be tinted, and has no bevel so that it can be rotated.</summary>
    public static void ArrowKey(Painter painter)
    {
        KeyCap(painter, width: 100);
        painter.Fill(Shape("M50 24 L72 50 H58 V74 H42 V50 H28 Z"), Ink);
    }

    public static void SpaceBar(Painter painter)
    {
        KeyCap(painter, width: 350);
        painter.Stroke(Shape("M115 44 V62 H235 V44"), Ink, 9);
    }

    public static void SpeakerBadge(Painter painter)
    {
        painter.Solid(Paths.Disc(50, 50, 47), "FFF0A0", "FFA41C");
        painter.Circle(50, 50, 43, Ink);
        painter.Circle(50, 50, 41.5f, Brush.Vertical(Color.Hex("6FC4FF"), Color.Hex("2456D0")));
    }

    /// <summary>A ring that is open on the left and right, so that it does not cross the label of the button that it surrounds.</summary>
    public static void TapRing(Painter painter)
    {
        const float gap = 60;
        foreach (var side in (ReadOnlySpan<float>)[0, 180])
        {
            painter.Arc(50, 50, 46, from: side + gap / 2, degrees: 180 - gap, 6.5f, Ink.Fade(0.6f));
            painter.Arc(50, 50, 46, from: side + gap / 2, degrees: 180 - gap, 3.5f, Color.White);
        }
    }

    private static void KeyCap(Painter painter, float width)
    {
        painter.Box(0, 0, width, 100, Ink, 22);
        painter.Box(5, 5, width - 10, 90, Color.Hex("B4BFDC"), 17);
        painter.Box(13, 13, width - 26, 74, Color.White, 11);
    }
}
