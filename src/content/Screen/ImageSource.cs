using Korvat.GUIEngine;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>What an image shows: a shared icon or illustration, any sprite, or the sprite that a field receives.</summary>
internal readonly record struct ImageSource(object Value)
{
    public static implicit operator ImageSource(ScreenIcon icon) => new(icon);

    public static implicit operator ImageSource(ScreenIllustration illustration) => new(illustration);

    public static implicit operator ImageSource(Sprite sprite) => new(sprite);

    public static implicit operator ImageSource(DataField field) => new(field);
}
