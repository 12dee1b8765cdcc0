using System.Security.Cryptography;
using System.Text;

namespace Talvo.Art;

/// <summary>
/// Keeps what is expensive to make in a folder of the user that all work trees share.
/// A result is found again by the recipe's name, its version number and its inputs: raise the version when the recipe changes.
/// </summary>
public static class ArtCache
{
    public static string Folder { get; } =
        Environment.GetEnvironmentVariable("TALVO_ART_CACHE")
        ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
            "talvo-art"
        );

    public static byte[] Get(string recipe, int version, string inputs, Func<byte[]> make)
    {
        var key = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{recipe}\n{version}\n{inputs}")))[..32];
        var file = Path.Combine(Folder, $"{recipe.Replace('/', '-')}-{key}");
        if (File.Exists(file))
            return File.ReadAllBytes(file);
        var made = make();
        Directory.CreateDirectory(Folder);
        var draft = $"{file}.{Guid.NewGuid():N}";
        File.WriteAllBytes(draft, made);
        File.Move(draft, file, overwrite: true);
        return made;
    }
}
