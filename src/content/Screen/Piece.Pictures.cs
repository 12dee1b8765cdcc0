using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Piece
{
    public Piece Icon(ScreenIcon icon, Place place, Color? tint = null) => Picture(icon.ToString(), Parts.Icon(icon), place, tint);

    /// <summary>An area of one colour.</summary>
    public Piece Fill(Color color, Place place) => Picture("Fill", Parts.White, place, color);

    /// <summary>A small area of one colour with the cut corner.</summary>
    public Piece Plate(Color color, Place place) => Picture("Plate", Parts.Plate, place, color);

    /// <summary>A run from the colour above to nothing below.</summary>
    public Piece Fade(Color color, Place place) => Picture("Fade", Parts.Fade, place, color);

    /// <summary>Light around a part of the same place; put it there first.</summary>
    public Piece Glow(Color color, Place place) => Picture("Glow", Parts.Glow, place, color);

    /// <summary>Light behind a reward.</summary>
    public Piece Rays(Color color, Place place) => Picture("Rays", Parts.Rays, place, color);
}
