using System.Security.Cryptography;
using System.Text;

namespace Korvat.Utils;

public static class CryptoUtils
{
    /// <summary>Returns the MD5 digest in lowercase hex. For identification only, not for security.</summary>
    public static string CreateMD5(string strToEncrypt) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strToEncrypt)));
}
