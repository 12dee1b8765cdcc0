using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;
using static Korvat.GUIEngine.Components.GUISpriteFitter;

namespace Talvo.Content.Screen;

internal sealed partial class Widget
{
    /// <summary>Icons and illustrations are painted with this margin around their box, as a fraction of its height.</summary>
    private const float ImageMargin = 0.06f;

    /// <summary>An icon, illustration or portrait, as large as fits without distortion.</summary>
    public Widget Image(ImageSource source, Placement place)
    {
        var image = Fixed(place);
        return image.Showing(source, FitMode.Contain, padding: new(2 * ImageMargin * MathF.Min(image.Width, image.Height)));
    }

    /// <summary>A sprite that is painted without a margin, such as a poster, as large as fits without distortion.</summary>
    public Widget Picture(ImageSource source, Placement place) => Fixed(place).Showing(source, FitMode.Contain, padding: default);

    /// <summary>A picture that covers the whole window without distortion. Add it to the view's root.</summary>
    public Widget Backdrop(ImageSource source) => Group(Placement.Window).Showing(source, FitMode.Cover, padding: default);

    /// <summary>A shared sprite stretched to the rectangle; its outline and shadow extend beyond it.</summary>
    public Widget Sprite(ScreenSprite sprite, Placement place) => Sprite(Sprites[sprite], place).Named($"{sprite}");

    /// <inheritdoc cref="Sprite(ScreenSprite, Placement)"/>
    public Widget Sprite(PaddedSprite sprite, Placement place) =>
        (sprite.Sprite.Border.X > 0 ? Group(place) : Fixed(place)).Drawing(sprite);

    /// <summary>A solid rectangle.</summary>
    public Widget Fill(Color color, Placement place) => Stretched(ScreenSprite.White, place).Tinted(color);

    /// <summary>A small solid plate with the cut corner.</summary>
    public Widget Plate(Color color, Placement place) => Sprite(ScreenSprite.Plate, place).Tinted(color);

    /// <summary>A vertical gradient from the colour at the bottom to transparent.</summary>
    public Widget Fade(Color color, Placement place) => FadeFromTop(color, place).Tilted(180);

    /// <summary>A vertical gradient from the colour at the top to transparent.</summary>
    public Widget FadeFromTop(Color color, Placement place) => Stretched(ScreenSprite.Fade, place).Tinted(color);

    /// <summary>A glow around a widget with the same rectangle; add it before that widget.</summary>
    public Widget Glow(Color color, Placement place) => Sprite(ScreenSprite.Glow, place).Tinted(color);

    /// <summary>Slowly turning light rays behind a reward.</summary>
    public Widget Rays(Color color, Placement place) => Sprite(ScreenSprite.Rays, place).Tinted(color).Spinning(degreesPerSecond: 12);

    /// <summary>A sprite without a nine-slice border that is stretched when this widget widens.</summary>
    private Widget Stretched(ScreenSprite sprite, Placement place) => Group(place).Drawing(Sprites[sprite]).Named($"{sprite}");

    private Widget Drawing(PaddedSprite sprite)
    {
        var size = Rect.Rect.Size;
        var renderer = AddRenderer(sprite);
        if (Rect.AnchorMin != Rect.AnchorMax)
            Add<GUISpriteFitter>().Padding = renderer.Size - size;
        return this;
    }

    private SpriteRenderer AddRenderer(PaddedSprite sprite)
    {
        var renderer = Add<SpriteRenderer>();
        (renderer.Sprite, renderer.Size) = (sprite.Sprite, sprite.SizeFor(Rect.Rect.Size));
        return renderer;
    }

    private Widget Showing(ImageSource source, FitMode mode, Vector2 padding)
    {
        Add<SpriteRenderer>().Sprite = source.Value switch
        {
            ScreenIcon icon => Sprites.Icon(icon).Sprite,
            ScreenIllustration illustration => Sprites[illustration].Sprite,
            _ => source.Value as Sprite,
        };
        if (source.Value is DataField field)
            Bind<GUISprite>(field);
        var fitter = Add<GUISpriteFitter>();
        (fitter.Mode, fitter.Padding) = (mode, padding);
        fitter.Fit();
        return this;
    }
}
