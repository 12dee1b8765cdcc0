/*
 * Paints the containers that stand for amounts of goods, from a handful up to a vault. Each method
 * works from back to front: the shadow, the back of the container, the pile, then the front parts
 * that hide the pile's lower edge, and last any loose pieces on the floor. This order makes the
 * goods look as if they were inside. The goods are passed in, so the same container can hold
 * coins, gems or a mixture.
 */
using Talvo.Art.Painting;
using Talvo.Art.Screen.Icons;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Store;

/// <summary>Containers of growing size that overflow with goods, each in a 100 by 100 box.</summary>
internal static class Heaps
{
    /// <summary>
    /// The outline width of the large parts; small parts pass a thinner edge of their own.
    /// </summary>
    private const float Edge = 1.9f;
    private const string GoldTop = "FFF09A";
    private const string GoldBottom = "F08A12";
    private const string SteelTop = "C4D3F7";
    private const string SteelBottom = "5E78BE";

    public static void Handful(Painter painter, Goods goods)
    {
        Shadow(painter, width: 38, y: 84);
        // Two rows give one piece above two.
        goods.Pile(painter, x: 50, bottom: 65, size: 44, rows: 2);
    }

    public static void Bag(Painter painter, Goods goods, string top, string bottom)
    {
        Shadow(painter, width: 38);
        painter.Solid(Shape("M38 42 Q17 54 19 73 Q20 88 50 88 Q80 88 81 73 Q83 54 62 42 Z"), top, bottom, Edge);
        painter.Stroke(Shape("M41 49 Q35 54 33 60 M59 49 Q65 54 67 60"), Ink.Fade(0.3f), 1.6f);
        painter.Fill(Paths.Star(50, 69, 12, 5.5f), Color.Hex(GoldTop).Fade(0.9f));
        // The five pieces in the neck reach down to about 27 + 21 / 2 = 37.5. The collar, painted
        // next from 28 to 44, covers their lower part.
        goods.Pile(painter, x: 50, bottom: 27, size: 21, rows: 2, topCount: 2);
        painter.Solid(Shape("M26 28 Q33 35 41 32 Q50 38 59 32 Q67 35 74 28 Q70 40 62 44 H38 Q30 40 26 28 Z"), top, bottom, Edge);
        painter.Rod(Shape("M37 44 Q50 48 63 44"), "FFD45A", 3.2f, edge: 1.6f);
        goods.Pile(painter, x: 79, bottom: 82, size: 21, rows: 1);
    }

    public static void Crate(Painter painter, Goods goods, float pieceSize = 21)
    {
        Shadow(painter, width: 44);
        // Large pieces get two rows, 2 + 3 = 5 pieces, and small ones three rows, 2 + 3 + 4 = 9. A
        // row of four pieces of size 34 would be 3 * 0.68 * 34 + 34 = 103 wide, more than the box.
        goods.Pile(painter, x: 50, bottom: 47, pieceSize, rows: pieceSize > 25 ? 2 : 3, topCount: 2);
        // The front must follow the pile, as it hides the lower half of the bottom row.
        painter.Solid(Paths.RoundedBox(17, 51, 66, 37, 2), "D9954E", "96521F", Edge);
        painter.Stroke(Shape("M19 67 H81 M19 77 H81"), Ink.Fade(0.4f), 1.2f);
        foreach (var x in (ReadOnlySpan<float>)[15, 76])
            painter.Solid(Paths.RoundedBox(x, 52, 9, 37, 1.5f), "F2B872", "B8702E", Edge);
        painter.Solid(Paths.RoundedBox(13, 49, 74, 9, 2), "FFD08E", "CE8438", Edge);
        painter.Fill(Paths.Star(50, 73, 11, 5), Ink.Fade(0.45f));
    }

    /// <summary>An open attaché case.</summary>
    public static void Case(Painter painter, Goods goods, float pieceSize = 21)
    {
        Shadow(painter, width: 46);
        painter.Solid(Paths.RoundedBox(15, 17, 70, 50, 6), SteelTop, SteelBottom, Edge);
        painter.Box(20, 22, 60, 44, Brush.Vertical(Color.Hex("E5324A"), Color.Hex("7A1030")), 3);
        // The pile stands against the lining of the lid, and the lower shell, painted next from 65
        // down, covers its foot.
        goods.Pile(painter, x: 50, bottom: 60, pieceSize, rows: pieceSize > 25 ? 2 : 3, topCount: 2);
        painter.Solid(Paths.RoundedBox(10, 65, 80, 20, 5), SteelTop, SteelBottom, Edge);
        painter.Rod(Shape("M40 73 V80 Q40 83 43 83 H57 Q60 83 60 80 V73"), "294187", 3.2f, edge: 1.5f);
        foreach (var x in (ReadOnlySpan<float>)[20, 71])
            painter.Solid(Paths.RoundedBox(x, 65, 9, 11, 2), GoldTop, GoldBottom, edge: 1.4f);
    }

    /// <summary>
    /// The two colours are the hex gradient of the body, and the lining reuses them.
    /// </summary>
    public static void Chest(Painter painter, Goods goods, string top, string bottom)
    {
        Shadow(painter, width: 50);
        painter.Solid(Shape("M17 54 L12 22 Q12 9 26 9 H74 Q88 9 88 22 L83 54 Z"), GoldTop, GoldBottom, Edge);
        // The lining turns the gradient around, darkened at the top and brighter towards the
        // goods, which gives the lid depth.
        painter.Fill(
            Shape("M22 54 L18 23 Q18 15 27 15 H73 Q82 15 82 23 L78 54 Z"),
            Brush.Vertical(Color.Hex(bottom).Darker(0.5f), Color.Hex(top))
        );
        // The bottom row has five pieces and is 4 * 0.68 * 19 + 19 = 70.7 wide, just within the
        // front's 72.
        goods.Pile(painter, x: 50, bottom: 51, size: 19, rows: 4, topCount: 2);
        painter.Solid(Shape("M14 55 H86 L82 88 H18 Z"), top, bottom, Edge);
        painter.Stroke(Shape("M17 70 H83 M18 79 H82"), Ink.Fade(0.35f), 1.2f);
        // The corner fitting is drawn for the left side and mirrored around x = 50, so that 14
        // becomes 86.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            using (painter.Mirrored(side, 50))
                painter.Solid(Shape("M14 55 H24 L26 88 H18 Z"), GoldTop, GoldBottom, Edge);
        painter.Solid(Paths.RoundedBox(11, 54, 78, 8, 2.5f), GoldTop, GoldBottom, Edge);
        painter.Solid(Shape("M41 56 H59 V70 L50 77 L41 70 Z"), GoldTop, GoldBottom, Edge);
        painter.Fill(Union(Paths.Disc(50, 64, 3), Paths.Box(48.7f, 64, 2.6f, 7)), Ink);
        Spill(painter, goods, size: 18, rows: 1);
    }

    public static void Cart(Painter painter, Goods goods)
    {
        Shadow(painter, width: 50);
        // Five rows from two to six pieces make 20, and the widest row of about 79 fits behind the
        // rim of 90.
        goods.Pile(painter, x: 50, bottom: 42, size: 18, rows: 5, topCount: 2);
        painter.Solid(Shape("M9 48 H91 L82 79 H18 Z"), "6FA0F0", "2A48A0", Edge);
        painter.Solid(Paths.RoundedBox(5, 45, 90, 9, 3), SteelTop, SteelBottom, Edge);
        // The rivets run from 12.5 to 87.5, evenly around the centre of the rim.
        for (var rivet = 0; rivet < 6; rivet++)
            painter.Circle(12.5f + rivet * 15, 49.5f, 1.4f, Ink.Fade(0.6f));
        painter.Fill(Paths.Star(50, 66, 9.5f, 4.4f), Color.Hex(GoldTop));
        foreach (var x in (ReadOnlySpan<float>)[30, 70])
        {
            painter.Solid(Paths.Disc(x, 80, 10), "5E6EA8", "28346A", Edge);
            painter.Solid(Paths.Disc(x, 80, 4), GoldTop, GoldBottom, edge: 1.2f);
        }
        Spill(painter, goods, size: 16, rows: 1);
    }

    public static void Safe(Painter painter, Goods goods)
    {
        Shadow(painter, width: 50);
        painter.Solid(Paths.RoundedBox(24, 6, 68, 78, 7), "6F8CDC", "2A4088", Edge);
        painter.Solid(Paths.RoundedBox(31, 13, 54, 64, 3), "16225A", "3FA8E8", edge: 1.4f);
        // Both piles centre on 58, the middle of the interior from 31 to 85. This one stands on
        // the shelf, which is painted next to cover its lower edge.
        goods.Pile(painter, x: 58, bottom: 29, size: 17, rows: 2, topCount: 3);
        painter.Solid(Paths.Box(31, 36, 54, 3), SteelTop, SteelBottom, edge: 1.2f);
        painter.Solid(Shape("M29 12 L4 4 V90 L29 79 Z"), SteelTop, SteelBottom, Edge);
        painter.Solid(Paths.Oval(15, 46, 7, 13), GoldTop, GoldBottom, edge: 1.5f);
        painter.Oval(14.5f, 46, 2.5f, 5, Ink);
        // This pile comes after the door so that it pours out over it. Its bottom row of six is
        // about 84 wide, from 16 to 100, while the interior starts at 31.
        goods.Pile(painter, x: 58, bottom: 82, size: 19, rows: 5, topCount: 2);
    }

    public static void Vault(Painter painter, Goods goods)
    {
        Shadow(painter, width: 54);
        // The door's 100 by 100 box is shrunk to 88 and raised by 3, which leaves the floor to the
        // 30 pieces of the pile.
        using (painter.Placed(6, -3, 88))
            VaultDoor.Paint(painter);
        goods.Pile(painter, x: 50, bottom: 84, size: 17, rows: 5, topCount: 4);
        Spill(painter, goods, size: 17, rows: 2);
    }

    /// <summary>Small piles at both sides of a container.</summary>
    private static void Spill(Painter painter, Goods goods, float size, int rows)
    {
        // Both sides look alike rather than mirrored, as Pile seeds its random numbers from the
        // row counts, which are equal here.
        goods.Pile(painter, x: 10, bottom: 85, size, rows);
        goods.Pile(painter, x: 90, bottom: 85, size, rows);
    }

    /// <summary>
    /// The width counts from the centre to one side: 50 gives an oval from 3 to 97, and the blur
    /// softens its ends.
    /// </summary>
    private static void Shadow(Painter painter, float width, float y = 88) =>
        painter.Blur(Paths.Oval(50, y, width - 3, 5), ScreenColors.Shadow.Fade(0.45f), softness: 2);
}
