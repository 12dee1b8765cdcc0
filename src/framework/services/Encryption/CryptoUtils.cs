using System.Security.Cryptography;
using System.Text;

namespace Korvat.Utils;

public static class CryptoUtils
{
    /// <summary>The MD5 digest in lower-case hexadecimal digits: a short mark for a text, no protection of it.</summary>
    public static string CreateMD5(string strToEncrypt) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strToEncrypt)));
}
