using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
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
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private static readonly Lazy<(string SharedSecret, byte[] Salt)> Installation = new(() => Load(Path.Combine(Folders.Data, "secrets")));

    public static string SharedSecret => Installation.Value.SharedSecret;
    public static byte[] Salt => Installation.Value.Salt;

    /// <summary>Programs that start together take turns: the first one makes the secrets, the others find them.</summary>
    internal static (string SharedSecret, byte[] Salt) Load(string file)
    {
        using var stream = OpenAlone(file);
        if (stream.Length == 0)
            Make(stream);
        stream.Position = 0;
        var lines = new StreamReader(stream)
            .ReadToEnd()
            .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (lines is [{ Length: SecretLength } secret, { Length: 2 * SaltLength } salt])
            return (secret, Convert.FromHexString(salt));
        throw new InvalidDataException($"'{file}' is damaged. Without it nobody can read what the game has encrypted.");
    }

    private static FileStream OpenAlone(string file)
    {
        var options = new FileStreamOptions
        {
            Mode = FileMode.OpenOrCreate,
            Access = FileAccess.ReadWrite,
            Share = FileShare.None,
        };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        for (var patience = Stopwatch.StartNew(); ; )
            try
            {
                return new FileStream(file, options);
            }
            catch (IOException) when (File.Exists(file) && patience.Elapsed < Patience)
            {
                Thread.Yield();
            }
    }

    private static void Make(FileStream stream)
    {
        var secret = RandomNumberGenerator.GetString("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_", SecretLength);
        var salt = Convert.ToHexString(RandomNumberGenerator.GetBytes(SaltLength));
        stream.Write(Encoding.ASCII.GetBytes($"{secret}\n{salt}\n"));
        stream.Flush(flushToDisk: true);
    }
}
