using System.Security.Cryptography;
using System.Text;

namespace Talvo.Art;

/// <summary>
/// Caches expensive results in a per-user folder that all worktrees share. An entry is keyed on its inputs and on a
/// <see cref="CodeFingerprint"/> of the code that makes it, so changing that code invalidates the entry. Entries that no build has used for a
/// month are deleted.
/// </summary>
public static class ArtCache
{
    private static readonly TimeSpan Lifetime = TimeSpan.FromDays(30);

    /// <summary>Runs once per process, when the first new entry is stored.</summary>
    private static readonly Lazy<bool> Cleanup = new(DeleteUnused);

    private static bool _hasReportedFailure;

    public static string Folder { get; internal set; } =
        Environment.GetEnvironmentVariable("TALVO_ART_CACHE")
        ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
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
        {
            // The time of the last write serves as the time of the last use.
            if (IsOlderThan(TimeSpan.FromDays(1), file))
                TryWrite(() => File.SetLastWriteTimeUtc(file, DateTime.UtcNow));
            return File.ReadAllBytes(file);
        }
        var result = make();
        TryWrite(() =>
        {
            Directory.CreateDirectory(Folder);
            var temporary = $"{file}.{Guid.NewGuid():N}";
            File.WriteAllBytes(temporary, result);
            File.Move(temporary, file, overwrite: true);
            _ = Cleanup.Value;
        });
        return result;
    }

    /// <summary>If the cache cannot be written, the build takes longer but does not fail.</summary>
    private static void TryWrite(Action write)
    {
        try
        {
            write();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (!Interlocked.Exchange(ref _hasReportedFailure, true))
                Console.WriteLine($"The art cache cannot be written, so the next build will make the same art again. {exception.Message}");
        }
    }

    private static bool DeleteUnused()
    {
        foreach (var file in Directory.GetFiles(Folder))
            if (IsOlderThan(Lifetime, file))
                File.Delete(file);
        return true;
    }

    private static bool IsOlderThan(TimeSpan age, string file) => DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > age;
}
