using System.Numerics;
using Korvat.UI;
using Stage;

namespace Talvo.DevTools;

/// <summary>Builds the objects of the developer overlay. Sizes are in canvas units.</summary>
internal static class OverlayBuilder
{
    private const float FontSizePerUnit = 10;
    private const float SmallestFontSize = 14;
    private const float InputPadding = 6;

    public static Color Grey(float level, float alpha = 1) => new(level, level, level, alpha);

    /// <summary>Adds a child that fills its parent.</summary>
    public static SceneObject Child(this SceneObject parent, string name) =>
        new SceneObject(name, parent.Transform, isLayout: true).Inset();

    /// <summary>Places the object's corners at offsets from two anchors in its parent.</summary>
    public static SceneObject Span(
        this SceneObject target,
        Vector2 anchorMin,
        Vector2 anchorMax,
        Vector2 min = default,
        Vector2 max = default
    )
    {
        var rect = (RectTransform)target.Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.OffsetMin, rect.OffsetMax) = (anchorMin, anchorMax, min, max);
        return target;
    }

    /// <summary>Places the object's corners at offsets from one anchor in its parent.</summary>
    public static SceneObject Pin(this SceneObject target, Vector2 anchor, Vector2 min, Vector2 max) =>
        target.Span(anchor, anchor, min, max);

    /// <summary>Makes the object fill its parent within these margins.</summary>
    public static SceneObject Inset(this SceneObject target, float left = 0, float bottom = 0, float right = 0, float top = 0) =>
        target.Span(Vector2.Zero, Vector2.One, new(left, bottom), new(-right, -top));

    /// <summary>Stretches the object across its parent, at a distance from the parent's top.</summary>
    public static SceneObject Row(this SceneObject target, float top, float height, float margin = 0) =>
        target.Span(Vector2.UnitY, Vector2.One, new(margin, -top - height), new(-margin, -top));

    public static UIImage AddFill(this SceneObject target, Color color)
    {
        var image = target.Add<UIImage>();
        image.Color = color;
        return image;
    }

    /// <param name="sprite">The path of a packed resource.</param>
    public static UIImage AddImage(this SceneObject target, string sprite)
    {
        var image = target.Add<UIImage>();
        (image.Sprite, image.PreservesAspect) = (PackedResources.Load<Sprite>(sprite), true);
        return image;
    }

    /// <summary>Adds white, vertically centred text without markup.</summary>
    public static UIText AddText(this SceneObject target, string text, float size, HorizontalAlign align = HorizontalAlign.Left)
    {
        var graphic = target.Add<UIText>();
        var label = graphic.Label;
        (label.Text, label.HasMarkup, label.Horizontal, label.Vertical) = (text, false, align, VerticalAlign.Middle);
        (label.Font, label.FontSize) = (PackedResources.Load<Font>(OverlayResources.Font), size * FontSizePerUnit);
        return graphic;
    }

    /// <summary>Adds dark text, for the light menu, that shrinks if it does not fit.</summary>
    public static UIText AddCaption(this SceneObject target, string text, float size, HorizontalAlign align = HorizontalAlign.Left)
    {
        var graphic = target.AddText(text, size, align);
        graphic.Color = Grey(0.05f);
        var label = graphic.Label;
        (label.AutoSize, label.MinSize, label.MaxSize) = (true, SmallestFontSize * FontSizePerUnit, label.FontSize);
        return graphic;
    }

    public static UIButton AddButton(this SceneObject target, UIGraphic face, Action onClick)
    {
        var button = target.Add<UIButton>();
        button.TargetGraphic = face;
        button.OnClick.AddListener(onClick);
        return button;
    }

    /// <summary>Adds a button that shows the emblem of the developer tools.</summary>
    public static void AddIconButton(this SceneObject target, Action onClick) =>
        target.AddButton(target.AddImage(OverlayResources.Emblem), onClick);

    public static UIInputField AddInput(this SceneObject target, Color background, Color textColor, float size)
    {
        var input = target.Add<UIInputField>();
        input.TargetGraphic = target.AddFill(background);
        target.Add<UIMask>();
        input.TextComponent = target.InputText("Text", "", textColor, size);
        return input;
    }

    /// <summary>Adds a child with text in the text area of an input field.</summary>
    public static UIText InputText(this SceneObject input, string name, string text, Color color, float size)
    {
        var graphic = input.Child(name).Inset(left: InputPadding, right: InputPadding).AddText(text, size);
        graphic.Color = color;
        return graphic;
    }
}
