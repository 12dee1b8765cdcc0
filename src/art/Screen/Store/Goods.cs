using Talvo.Art.Painting;
using Talvo.Art.Screen.Icons;

namespace Talvo.Art.Screen.Store;

/// <summary>What a container is filled with: icons that are piled up.</summary>
/// <param name="Pieces">Each paints in a 100 by 100 box.</param>
/// <param name="Flatness">How far a piece may be squashed to look as if it lies flat, from 0 to 1.</param>
internal sealed record Goods(Action<Painter>[] Pieces, float Flatness = 0)
{
    public static Goods Coins { get; } = new([CurrencyIcons.Coin], Flatness: 0.35f);

    public static Goods Gems { get; } = new([CurrencyIcons.Gem]);

    public static Goods Riches { get; } = new([CurrencyIcons.Coin, CurrencyIcons.Gem, CurrencyIcons.Coin]);

    /// <summary>Paints a pile from its top to its bottom row. Each row has one piece more than the one above.</summary>
    /// <param name="bottom">The height of the centres of the bottom row.</param>
    /// <param name="size">The width of a piece.</param>
    public void Pile(Painter painter, float x, float bottom, float size, int rows, int topCount = 1)
    {
        var random = new Random(rows + topCount);
        var piece = 0;
        for (var row = 0; row < rows; row++)
        {
            var count = topCount + row;
            var y = bottom - (rows - 1 - row) * size * 0.42f;
            // The outer pieces come first, so that the pile bulges towards the viewer.
            foreach (var column in Enumerable.Range(0, count).Select(index => index - (count - 1) / 2f).OrderByDescending(MathF.Abs))
            {
                var (pieceX, pieceY) = (x + column * size * 0.68f, y + size * random.Between(-0.08f, 0.08f));
                using var _ = painter.Rotated(column * 7 + random.Between(-22, 22), pieceX, pieceY);
                painter.Canvas.Scale(1, 1 - random.Between(0, Flatness), pieceX, pieceY);
                using (painter.Placed(pieceX - size / 2, pieceY - size / 2, size))
                    Pieces[piece++ % Pieces.Length](painter);
            }
        }
    }
}
