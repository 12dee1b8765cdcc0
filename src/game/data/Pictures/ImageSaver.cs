using Stage;

namespace Talvo.Data;

/// <summary>Writes pictures as files, to be shared.</summary>
public static class ImageSaver
{
    /// <summary>The path of the file, which lies in the cache. Its name keeps only the letters and digits of the given one.</summary>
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
