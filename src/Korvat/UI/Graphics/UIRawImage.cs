namespace Korvat.UI;

/// <summary>An image of a whole texture that has no sprite, such as a render target.</summary>
public sealed class UIRawImage : UIImage
{
    public Texture? Texture
    {
        get => Sprite?.Texture;
        set => Sprite = value == null ? null : new(value, new(0, 0, value.Width, value.Height));
    }
}
