namespace Talvo.Content.Environments;

/// <summary>Creates textures from encoded images.</summary>
internal static class Textures
{
    /// <summary>A mipmapped texture for world surfaces.</summary>
    public static Texture Surface(string name, byte[] image) => Texture.FromFile(name, image);

    public static Texture RepeatingSurface(string name, byte[] image)
    {
        var texture = Texture.FromFile(name, image);
        texture.Repeats = true;
        return texture;
    }

    /// <summary>A repeating texture without mipmaps.</summary>
    public static Texture RepeatingFlat(string name, byte[] image)
    {
        var texture = Flat(name, image);
        texture.Repeats = true;
        return texture;
    }

    /// <summary>A texture without mipmaps, for images drawn at about their own size.</summary>
    public static Texture Flat(string name, byte[] image) => Texture.FromFile(name, image, hasMipMaps: false);
}
