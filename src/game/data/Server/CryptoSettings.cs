using System.Security.Cryptography;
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
        if (File.Exists(file) && !IsValid(File.ReadAllLines(file)))
            DataFolder.SetAside(file);
        if (!File.Exists(file))
            Write(file);
        var lines = File.ReadAllLines(file);
        return (lines[0], Convert.FromHexString(lines[1]));
    }

    private static bool IsValid(string[] lines) =>
        lines is [{ Length: SecretLength }, { Length: 2 * SaltLength } salt] && salt.All(char.IsAsciiHexDigit);

    /// <summary>Writes a temporary file and renames it, so that readers never see a partial file.</summary>
    private static void Write(string file)
    {
        var tempFile = $"{file}.{Path.GetRandomFileName()}";
        using (var writer = new StreamWriter(tempFile, DataFolder.OwnerOnly(FileMode.CreateNew)))
        {
            writer.WriteLine(
                RandomNumberGenerator.GetString("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_", SecretLength)
            );
            writer.WriteLine(Convert.ToHexString(RandomNumberGenerator.GetBytes(SaltLength)));
        }
        File.Move(tempFile, file);
    }
}
