using System.Text.RegularExpressions;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Utils;

namespace Talvo.Testing;

/// <summary>Parses balance documents whose ids are in dotted form, such as 12.1.1.2.</summary>
internal static partial class BalanceDocuments
{
    public static JObject Read(string json) => JsonParser.ParseObject(DottedId().Replace(json, match => Id(match.Value).ToString()));

    public static BalanceService Load(string json)
    {
        var balance = new BalanceService();
        balance.InitBalance(Read(json));
        return balance;
    }

    /// <summary>
    /// Anything but four parts gives 0; a part that is not a number throws.
    /// </summary>
    public static uint Id(string dotted) =>
        dotted.Split('.').Select(int.Parse).ToArray() is [var kind, var subKind, var type, var subId]
            ? BalanceUtils.GetID(kind, subKind, type, subId)
            : 0;

    [GeneratedRegex(@"(?<!\d)\d+\.\d+\.\d+\.\d+\b")]
    private static partial Regex DottedId();
}
