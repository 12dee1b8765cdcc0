using System.Security.Cryptography;
using Stage;

namespace Talvo.Definitions;

/// <summary>
/// Key material for encrypted preferences and downloads. Each installation generates its own on first start; the client and the local
/// server share it.
/// </summary>
public static class CryptoSettings
{
    private const int SecretLength = 36;
    private const int SaltLength = 38;

    public static string SharedSecret => Installation.SharedSecret;
    public static byte[] Salt => Installation.Salt;

    private static (string SharedSecret, byte[] Salt) Installation => Load(Path.Combine(Folders.Data, "secrets"));

    internal static (string SharedSecret, byte[] Salt) Load(string file)
    {
        if (!File.Exists(file))
            CreateIfMissing(file);
        if (File.ReadAllLines(file) is [{ Length: SecretLength } secret, { Length: 2 * SaltLength } salt])
            return (secret, Convert.FromHexString(salt));
        throw new InvalidDataException($"'{file}' is damaged. Without it nobody can read what the game has encrypted.");
    }

    /// <summary>A named mutex ensures that only one of several starting processes creates the file.</summary>
    private static void CreateIfMissing(string file)
    {
        using Mutex mutex = new("talvo-secrets", new NamedWaitHandleOptions { CurrentSessionOnly = false });
        try
        {
            mutex.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // The previous owner was killed while holding the mutex; this process owns it now.
        }
        try
        {
            if (!File.Exists(file))
                Write(file);
        }
        finally
        {
            mutex.ReleaseMutex();
        }
    }

    /// <summary>Writes a temporary file and renames it, so that readers never see a partial file.</summary>
    private static void Write(string file)
    {
        var tempFile = $"{file}.{Path.GetRandomFileName()}";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var writer = new StreamWriter(tempFile, options))
        {
            writer.WriteLine(
                RandomNumberGenerator.GetString("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_", SecretLength)
            );
            writer.WriteLine(Convert.ToHexString(RandomNumberGenerator.GetBytes(SaltLength)));
        }
        File.Move(tempFile, file);
    }
}
