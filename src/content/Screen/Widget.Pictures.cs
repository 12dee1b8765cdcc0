using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Widget
{
    public Widget Icon(ScreenIcon icon, Placement place, Color? tint = null) => Sprite(icon.ToString(), Parts.Icon(icon), place, tint);

    /// <summary>A solid rectangle.</summary>
    public Widget Fill(Color color, Placement place) => Sprite("Fill", Parts[ScreenSprite.White], place, color);

    /// <summary>A small solid plate with the cut corner.</summary>
    public Widget Plate(Color color, Placement place) => Sprite("Plate", Parts[ScreenSprite.Plate], place, color);

    /// <summary>A vertical gradient from the colour at the top to transparent.</summary>
    public Widget Fade(Color color, Placement place) => Sprite("Fade", Parts[ScreenSprite.Fade], place, color);

    /// <summary>A glow around a widget with the same rectangle; add it before that widget.</summary>
    public Widget Glow(Color color, Placement place) => Sprite("Glow", Parts[ScreenSprite.Glow], place, color);

    /// <summary>Light rays behind a reward.</summary>
    public Widget Rays(Color color, Placement place) => Sprite("Rays", Parts[ScreenSprite.Rays], place, color);
}
