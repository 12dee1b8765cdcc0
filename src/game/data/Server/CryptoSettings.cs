using System.Security.Cryptography;
using System.Text;
using Stage;

namespace Talvo.Definitions;

/// <summary>
/// Key material for encrypted preferences and downloads. Each installation generates its own on first start; the client and the local
/// server share it. Nothing irreplaceable depends on it, so a damaged file is replaced.
/// </summary>
public static class CryptoSettings
{
    internal const string FileName = "secrets";
    private const int SecretLength = 36;
    private const int SaltLength = 38;

    public static string SharedSecret => Installation.SharedSecret;
    public static byte[] Salt => Installation.Salt;

    private static (string SharedSecret, byte[] Salt) Installation => Load(Path.Combine(Folders.Data, FileName));

    internal static (string SharedSecret, byte[] Salt) Load(string file)
    {
        DataFolder.Unblock(file);
        if (File.Exists(file) && !IsValid(DataFolder.Read(file, File.ReadAllLines)))
            DataFolder.SetAside(file);
        if (!File.Exists(file))
            Write(file);
        var lines = DataFolder.Read(file, File.ReadAllLines);
        return (lines[0], Convert.FromHexString(lines[1]));
    }

    private static bool IsValid(string[] lines) =>
        lines is [{ Length: SecretLength }, { Length: 2 * SaltLength } salt] && salt.All(char.IsAsciiHexDigit);

    private static void Write(string file)
    {
        var secret = RandomNumberGenerator.GetString("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_", SecretLength);
        var salt = Convert.ToHexString(RandomNumberGenerator.GetBytes(SaltLength));
        DataFolder.Write(file, stream => stream.Write(Encoding.ASCII.GetBytes($"{secret}\n{salt}\n")));
    }
}
