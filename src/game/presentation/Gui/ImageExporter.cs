using Stage;

namespace Korvat.Util;

/// <summary>Saves textures as image files. On the desktop the gallery is <see cref="Folders.Pictures"/>.</summary>
public static class ImageExporter
{
    /// <summary>Saves a JPEG in the gallery.</summary>
    /// <param name="callback">Receives the error message, or null on success.</param>
    public static void ExportTexutre(Texture texture, string name, Action<string?> callback)
    {
        string? error = null;
        try
        {
            File.WriteAllBytes(PathIn(Folders.Pictures, name, ".jpg"), texture.EncodeJpeg());
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            error = exception.Message;
        }
        callback(error);
    }

    /// <summary>Saves a PNG in the gallery and returns its URI. The description is ignored, because PNG files have none.</summary>
    public static string SaveImageToAndroidGallery(Texture texture, string title, string description)
    {
        var path = PathIn(Folders.Pictures, title, ".png");
        File.WriteAllBytes(path, texture.EncodePng());
        return new Uri(path).AbsoluteUri;
    }

    /// <summary>Saves a JPEG in the data folder and returns a message that names the file.</summary>
    public static async Task<string> SaveImageToPersistentDataPath(Texture texture)
    {
        var path = PathIn(Folders.Data, texture.Name, ".jpg");
        await MainThread.Track(File.WriteAllBytesAsync(path, texture.EncodeJpeg()));
        return $"Image exported to: {path}";
    }

    /// <summary>Names can come from downloaded texts, so characters that could form a path are replaced.</summary>
    private static string PathIn(string folder, string name, string extension) =>
        Path.Combine(folder, string.Concat(name.Select(c => char.IsLetterOrDigit(c) || c == '-' ? c : '_')) + extension);
}
