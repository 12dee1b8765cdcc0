using System.Security.Cryptography;
using System.Text;

namespace Talvo.Art;

/// <summary>
/// Caches expensive results in a per-user folder that all worktrees share. An entry is keyed on its inputs and on a
/// <see cref="CodeFingerprint"/> of the code that makes it, so changing that code invalidates the entry.
/// </summary>
public static class ArtCache
{
    public static string Folder { get; } =
        Environment.GetEnvironmentVariable("TALVO_ART_CACHE")
        ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
            "talvo-art"
        );

    /// <summary>For a result that depends only on its name and on code.</summary>
    public static byte[] Get(string recipe, Func<byte[]> make) => Get(recipe, inputs: "", make);

    /// <param name="inputs">Must describe everything that <paramref name="make"/> captures; what it computes or calls itself is
    /// covered.</param>
    public static byte[] Get(string recipe, string inputs, Func<byte[]> make)
    {
        var key = Convert.ToHexStringLower(
            SHA256.HashData(Encoding.UTF8.GetBytes($"{recipe}\n{CodeFingerprint.Of(make.Method)}\n{inputs}"))
        )[..32];
        var file = Path.Combine(Folder, $"{recipe.Replace('/', '-')}-{key}");
        if (File.Exists(file))
            return File.ReadAllBytes(file);
        var result = make();
        Directory.CreateDirectory(Folder);
        var temporary = $"{file}.{Guid.NewGuid():N}";
        File.WriteAllBytes(temporary, result);
        File.Move(temporary, file, overwrite: true);
        return result;
    }
}
