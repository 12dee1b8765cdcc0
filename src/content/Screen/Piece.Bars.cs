using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Piece
{
    /// <summary>A progress bar, 26 or 38 units high. The sprite of its child "Filled" grows to the right.</summary>
    public Piece Bar(BarColor color, float progress, Place place, string text = "")
    {
        var (width, height) = (place.Size.X, place.Size.Y);
        var bar = Picture("Bar", Parts.Trough(height), place);
        var filled = bar.Picture("Filled", Parts.Bar(color, height), Place.Left(0, 0, width, height));
        filled.Area.Pivot = new(0, 0.5f);
        filled.Area.AnchoredPosition = default;
        filled.Object.Get<SpriteRenderer>()!.Size = new(MathF.Max(height, width * progress), height);
        if (text != "")
            bar.Text(kit.Texts.Edged with { Size = height * 0.9f }, text, Place.Center(width, height * 1.3f), HorizontalAlign.Center);
        return bar;
    }

    /// <summary>An amount with its icon, 78 or 86 units high, and a plus sign if more can be bought.</summary>
    public Piece Pill(ScreenIcon icon, string amount, Place place, bool hasPlus = false)
    {
        var (width, height) = (place.Size.X, place.Size.Y);
        var pill = Picture("Pill", Parts.Pill, place);
        pill.Icon(icon, Place.Left(-height * 0.14f, 0, height * 1.12f, height * 1.12f));
        var right = height * (hasPlus ? 0.98f : 0.36f);
        var look = kit.Texts.Value with { Size = height * 0.57f };
        pill.Text(look, amount, Place.Right(right, 0, width - right - height * 1.12f, height), HorizontalAlign.Right).Named("Amount");
        if (hasPlus)
            pill.Picture("Plus", Parts.Plus, Place.Right(height * 0.14f, 0, height * 0.72f, height * 0.72f));
        return pill;
    }

    /// <summary>A notification counter on this widget's upper right corner.</summary>
    public Piece Badge(int number)
    {
        const float size = 54;
        var corner = Area.Rect.Width * 0.08f;
        var badge = Picture("Badge", Parts.Badge, Place.TopRight(corner - size / 2, corner - size / 2, size, size));
        var text = number > 9 ? "9+" : number.ToString();
        badge.Text(kit.Texts.Value with { Size = 35 }, text, Place.Center(size, size), HorizontalAlign.Center);
        return badge;
    }

    /// <summary>A page indicator dot, 26 units wide. Its first child is the highlight.</summary>
    public Piece PageDot(Place place)
    {
        var dot = Picture("Dot", Parts.Dot, place);
        dot.Picture("Highlight", Parts.BrightDot, Place.Center(place.Size.X, place.Size.Y));
        return dot;
    }
}
