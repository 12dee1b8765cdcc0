using System.Security.Cryptography;
using Stage;

namespace Talvo.Definitions;

/// <summary>
/// What the key of encrypted preferences and downloads is made of. Each installation makes its own at the first start;
/// the game and its local server use the same.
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
            Make(file);
        if (File.ReadAllLines(file) is [{ Length: SecretLength } secret, { Length: 2 * SaltLength } salt])
            return (secret, Convert.FromHexString(salt));
        throw new InvalidDataException($"'{file}' is damaged. Without it nobody can read what the game has encrypted.");
    }

    /// <summary>Programs that start together take turns: the first one makes the file.</summary>
    private static void Make(string file)
    {
        using Mutex turn = new("talvo-secrets", new NamedWaitHandleOptions { CurrentSessionOnly = false });
        try
        {
            turn.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // The program before this one was ended in its turn.
        }
        try
        {
            if (!File.Exists(file))
                Write(file);
        }
        finally
        {
            turn.ReleaseMutex();
        }
    }

    /// <summary>Nobody ever sees half a file.</summary>
    private static void Write(string file)
    {
        var draft = $"{file}.{Path.GetRandomFileName()}";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var writer = new StreamWriter(draft, options))
        {
            writer.WriteLine(
                RandomNumberGenerator.GetString("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_", SecretLength)
            );
            writer.WriteLine(Convert.ToHexString(RandomNumberGenerator.GetBytes(SaltLength)));
        }
        File.Move(draft, file);
    }
}
