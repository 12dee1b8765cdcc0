namespace Talvo.Content.Building;

internal static class BundleSprites
{
    /// <summary>Adds a sprite that shows a whole image file, at one pixel per unit.</summary>
    public static void AddSprite(this BundleWriter bundle, string name, byte[] image)
    {
        var texture = Texture.FromFile($"{name} texture", image);
        bundle.Add(new Sprite(texture, new(0, 0, texture.Width, texture.Height)) { Name = name });
    }
}
