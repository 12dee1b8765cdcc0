using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Piece
{
    public Piece Icon(ScreenIcon icon, Place place, Color? tint = null) => Picture(icon.ToString(), Parts.Icon(icon), place, tint);

    /// <summary>A solid rectangle.</summary>
    public Piece Fill(Color color, Place place) => Picture("Fill", Parts.White, place, color);

    /// <summary>A small solid plate with the cut corner.</summary>
    public Piece Plate(Color color, Place place) => Picture("Plate", Parts.Plate, place, color);

    /// <summary>A vertical gradient from the colour at the top to transparent.</summary>
    public Piece Fade(Color color, Place place) => Picture("Fade", Parts.Fade, place, color);

    /// <summary>A glow around a widget with the same rectangle; add it before that widget.</summary>
    public Piece Glow(Color color, Place place) => Picture("Glow", Parts.Glow, place, color);

    /// <summary>Light rays behind a reward.</summary>
    public Piece Rays(Color color, Place place) => Picture("Rays", Parts.Rays, place, color);
}
