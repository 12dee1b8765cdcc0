namespace Talvo.Content.Environments;

/// <summary>Makes textures of painted pictures.</summary>
internal static class Pictures
{
    /// <summary>A picture on things in the world, seen from near and far.</summary>
    public static Texture Surface(string name, byte[] picture) => Texture.FromFile(name, picture);

    public static Texture RepeatingSurface(string name, byte[] picture)
    {
        var texture = Texture.FromFile(name, picture);
        texture.Repeats = true;
        return texture;
    }

    /// <summary>As a flat one, but going on at its edges.</summary>
    public static Texture RepeatingFlat(string name, byte[] picture)
    {
        var texture = Flat(name, picture);
        texture.Repeats = true;
        return texture;
    }

    /// <summary>A picture that is always drawn at about its own size.</summary>
    public static Texture Flat(string name, byte[] picture) => Texture.FromFile(name, picture, hasMipMaps: false);
}
