using Talvo.Art.Screen;

namespace Talvo.Content.Building;

internal static class BundleSprites
{
    /// <summary>Adds a sprite that shows a whole image file, at one pixel per unit.</summary>
    /// <param name="screenHeight">See <see cref="Texture.ScreenHeight"/>.</param>
    public static void AddSprite(this BundleWriter bundle, string name, byte[] image, int screenHeight = ScreenTexture.ScreenHeight)
    {
        var texture = ScreenTexture.FromFile($"{name} texture", image, screenHeight);
        bundle.Add(new Sprite(texture, new(0, 0, texture.Width, texture.Height)) { Name = name });
    }
}
