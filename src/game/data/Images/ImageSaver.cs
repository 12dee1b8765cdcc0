using Stage;

namespace Talvo.Data;

/// <summary>Saves textures as PNG files for sharing.</summary>
public static class ImageSaver
{
    /// <summary>
    /// Saves to the cache folder and returns the path. Characters of the name other than letters, digits and hyphens become underscores.
    /// </summary>
    public static string SaveImage(Texture texture, string imageName, bool destroyAfterExport)
    {
        var name = string.Concat(imageName.Select(character => char.IsLetterOrDigit(character) || character == '-' ? character : '_'));
        var path = Path.Combine(Folders.Cache, $"{name}.png");
        File.WriteAllBytes(path, texture.EncodePng());
        if (destroyAfterExport)
            Objects.Destroy(texture);
        return path;
    }
}
