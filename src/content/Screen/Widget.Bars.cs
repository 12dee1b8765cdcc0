using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Widget
{
    /// <summary>A progress bar, 26 or 38 units high. The sprite of its child "Filled" grows to the right.</summary>
    public Widget Bar(BarColor color, float progress, Placement place, string text = "")
    {
        var (width, height) = (place.Size.X, place.Size.Y);
        var bar = Sprite("Bar", Parts.Trough(height), place);
        var filled = bar.Sprite("Filled", Parts.Bar(color, height), Placement.Left(0, 0, width, height));
        filled.Rect.Pivot = new(0, 0.5f);
        filled.Rect.AnchoredPosition = default;
        filled.Object.Get<SpriteRenderer>()!.Size = new(MathF.Max(height, width * progress), height);
        if (text != "")
            bar.Text(
                kit.Texts.Outlined with
                {
                    Size = height * 0.9f,
                },
                text,
                Placement.Center(width, height * 1.3f),
                HorizontalAlign.Center
            );
        return bar;
    }

    /// <summary>An amount with its icon, 78 or 86 units high, and a plus sign if more can be bought.</summary>
    public Widget Pill(ScreenIcon icon, string amount, Placement place, bool hasPlus = false)
    {
        var (width, height) = (place.Size.X, place.Size.Y);
        var pill = Sprite("Pill", Parts[ScreenSprite.Pill], place);
        pill.Icon(icon, Placement.Left(-height * 0.14f, 0, height * 1.12f, height * 1.12f));
        var right = height * (hasPlus ? 0.98f : 0.36f);
        var look = kit.Texts.Value with { Size = height * 0.57f };
        pill.Text(look, amount, Placement.Right(right, 0, width - right - height * 1.12f, height), HorizontalAlign.Right).Named("Amount");
        if (hasPlus)
            pill.Sprite("Plus", Parts[ScreenSprite.Plus], Placement.Right(height * 0.14f, 0, height * 0.72f, height * 0.72f));
        return pill;
    }

    /// <summary>A notification counter on this widget's upper right corner.</summary>
    public Widget Badge(int number)
    {
        const float size = 54;
        var corner = Rect.Rect.Width * 0.08f;
        var badge = Sprite("Badge", Parts[ScreenSprite.Badge], Placement.TopRight(corner - size / 2, corner - size / 2, size, size));
        var text = number > 9 ? "9+" : number.ToString();
        badge.Text(kit.Texts.Value with { Size = 35 }, text, Placement.Center(size, size), HorizontalAlign.Center);
        return badge;
    }

    /// <summary>A page indicator dot, 26 units wide. Its first child is the highlight.</summary>
    public Widget PageDot(Placement place)
    {
        var dot = Sprite("Dot", Parts[ScreenSprite.Dot], place);
        dot.Sprite("Highlight", Parts[ScreenSprite.BrightDot], Placement.Center(place.Size.X, place.Size.Y));
        return dot;
    }
}
