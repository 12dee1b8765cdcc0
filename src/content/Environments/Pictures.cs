namespace Talvo.Content.Environments;

/// <summary>Creates textures from encoded images.</summary>
internal static class Pictures
{
    /// <summary>A mipmapped texture for world surfaces.</summary>
    public static Texture Surface(string name, byte[] picture) => Texture.FromFile(name, picture);

    public static Texture RepeatingSurface(string name, byte[] picture)
    {
        var texture = Texture.FromFile(name, picture);
        texture.Repeats = true;
        return texture;
    }

    /// <summary>A repeating texture without mipmaps.</summary>
    public static Texture RepeatingFlat(string name, byte[] picture)
    {
        var texture = Flat(name, picture);
        texture.Repeats = true;
        return texture;
    }

    /// <summary>A texture without mipmaps, for images drawn at about their own size.</summary>
    public static Texture Flat(string name, byte[] picture) => Texture.FromFile(name, picture, hasMipMaps: false);
}
