using Korvat.GUIEngine.Components;

namespace Talvo.Content.Screen;

/// <content>Labels. All of them shrink to fit their rectangle, which must be 1.21 times as high as the text for each line.</content>
internal sealed partial class Widget
{
    /// <summary>Below the smallest size that a design may use, so that unforeseen values still fit.</summary>
    private const float MinTextSize = 24;

    /// <summary>Size 100, outlined.</summary>
    public Widget Headline(LabelText text, Placement place, HorizontalAlign align = HorizontalAlign.Center) =>
        Label(kit.Texts.Headline, text, place, align);

    /// <summary>Size 54, outlined.</summary>
    public Widget Title(LabelText text, Placement place, HorizontalAlign align = HorizontalAlign.Center) =>
        Label(kit.Texts.Title, text, place, align);

    /// <summary>Size 42, bold.</summary>
    public Widget Value(LabelText text, Placement place, HorizontalAlign align = HorizontalAlign.Left) =>
        Label(kit.Texts.Value, text, place, align);

    /// <summary>Size 42, bold and outlined, for use over the 3D scene or an image.</summary>
    public Widget Outlined(LabelText text, Placement place, HorizontalAlign align = HorizontalAlign.Center) =>
        Label(kit.Texts.Outlined, text, place, align);

    /// <summary>Size 42, wrapped.</summary>
    public Widget Body(LabelText text, Placement place, HorizontalAlign align = HorizontalAlign.Center) =>
        Label(kit.Texts.Body, text, place, align).Wrapped();

    /// <summary>Size 34.</summary>
    public Widget Small(LabelText text, Placement place, HorizontalAlign align = HorizontalAlign.Left) =>
        Label(kit.Texts.Small, text, place, align);

    /// <summary>A title with an icon before it, centred together.</summary>
    public Widget IconLine(ImageSource icon, LabelText text, Placement place) =>
        IconLabel(kit.Texts.Title, icon, text, place, HorizontalAlign.Center);

    /// <summary>Sets the largest size of this label.</summary>
    public Widget Sized(float size)
    {
        var label = Get<TextLabel>();
        label.MaxSize = label.FontSize = size * 10;
        return this;
    }

    public Widget Wrapped(VerticalAlign align = VerticalAlign.Middle)
    {
        var label = Get<TextLabel>();
        (label.Wraps, label.Vertical) = (true, align);
        return this;
    }

    public Widget UpperCase()
    {
        Get<TextLabel>().Style |= FontStyle.UpperCase;
        return this;
    }

    /// <summary>Shows tags as text. Use it for anything that a player has typed, such as names.</summary>
    public Widget WithoutMarkup()
    {
        Get<TextLabel>().HasMarkup = false;
        return this;
    }

    private Widget Label(TextStyle style, LabelText text, Placement place, HorizontalAlign align)
    {
        var child = Group(place);
        var label = child.Add<TextLabel>();
        (label.Font, label.SharedMaterial, label.Style, label.Color) = (kit.Texts.Font, style.Material, style.Style, style.Color);
        (label.AutoSize, label.MinSize) = (true, MinTextSize * 10);
        (label.Horizontal, label.Vertical) = (align, VerticalAlign.CapLine);
        text.ApplyTo(child);
        return child.Sized(style.Size);
    }

    /// <summary>A label with an icon directly before its text. Both lie within the rectangle and are aligned together.</summary>
    private Widget IconLabel(TextStyle style, ImageSource? icon, LabelText text, Placement place, HorizontalAlign align)
    {
        if (icon == null)
            return Label(style, text, place, align);
        var (iconSize, gap) = (style.Size * 1.3f, style.Size * 0.36f);
        var indent = new Vector2(iconSize + gap, 0);
        var label = Label(style, text, place with { Position = place.Position + indent / 2, Size = place.Size - indent }, align);
        var follower = label.Add<GUILabelFollower>();
        (follower.Icon, follower.Margin) = (label.Image(icon.Value, Placement.Center(0, 0, iconSize, iconSize)).Rect, gap);
        return label;
    }
}
