namespace Talvo.Art.Screen;

/// <summary>Creates the textures of GUI sprites that no view enlarges.</summary>
public static class ScreenTexture
{
    /// <summary>Height in pixels of the screen for which most sprites are painted.</summary>
    public const int ScreenHeight = 1920;

    /// <summary>Creates a texture from a generated PNG file, which is stored in the art cache.</summary>
    public static Texture Paint(string name, Func<byte[]> paint) => FromFile(name, ArtCache.Get(name, paint));

    /// <param name="screenHeight">See <see cref="Texture.ScreenHeight"/>.</param>
    public static Texture FromFile(string name, byte[] file, int screenHeight = ScreenHeight)
    {
        var texture = Texture.FromFile(name, file);
        texture.ScreenHeight = screenHeight;
        return texture;
    }
}
