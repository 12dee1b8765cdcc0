using System.Runtime;
using System.Security.Cryptography;

namespace Talvo.Desktop;

/// <summary>
/// Half of the start-up time is JIT compilation. With this profile, another core compiles ahead what the previous start needed.
/// </summary>
/// <remarks>The runtime crashes on a damaged profile, so it only gets one that matches the checksum saved with it.</remarks>
internal static class StartupProfile
{
    private const string FileName = "startup.profile";

    /// <summary>Call only while holding the folder's lock, because the runtime also writes the profile when the process ends.</summary>
    public static void Start(string folder)
    {
        var file = Path.Combine(folder, FileName);
        try
        {
            if (!MatchesChecksum(file))
                File.Delete(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return;
        }
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(FileName);
    }

    /// <summary>Writes the profile of this start.</summary>
    public static void Save(string folder)
    {
        // Null ends the recording, and the runtime writes the file.
        ProfileOptimization.StartProfile(null);
        var file = Path.Combine(folder, FileName);
        try
        {
            File.WriteAllBytes(ChecksumOf(file), Hash(file));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Without a checksum, the next start only takes longer.
        }
    }

    private static bool MatchesChecksum(string file) =>
        File.Exists(file) && File.Exists(ChecksumOf(file)) && File.ReadAllBytes(ChecksumOf(file)).SequenceEqual(Hash(file));

    private static string ChecksumOf(string file) => $"{file}.sha256";

    private static byte[] Hash(string file) => SHA256.HashData(File.ReadAllBytes(file));
}
