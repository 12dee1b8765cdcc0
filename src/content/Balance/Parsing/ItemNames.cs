using System.Text.RegularExpressions;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Content.Balance;

/// <summary>Parses the ids used in tables: the dotted form (12.1.1.2) or the name of an enum member.</summary>
internal static partial class ItemNames
{
    private static readonly ILookup<string, (string Name, uint Id)> Names = typeof(CurrencyType)
        .Assembly.GetTypes()
        .Where(type => type.IsEnum && type.GetEnumUnderlyingType() == typeof(uint))
        .SelectMany(type => Enum.GetNames(type).Select(name => (Name: $"{type.Name}.{name}", Id: (uint)Enum.Parse(type, name))))
        .Where(item => BalanceUtils.GetKind(item.Id) > 0)
        .SelectMany(item => new[] { (Key: item.Name, item), (Key: item.Name.Split('.')[1], item) })
        .ToLookup(entry => entry.Key, entry => entry.item);

    /// <param name="kind">The required kind, or 0 for any. Names of general settings match only if their kind is given.</param>
    public static uint Read(string text, int kind = 0)
    {
        if (Dotted().IsMatch(text) && text.Split('.').Select(int.Parse).ToArray() is [<= 255, <= 255, <= 255, <= 255] parts)
            return BalanceUtils.GetID(parts[0], parts[1], parts[2], parts[3]);
        var found = Names[text].Where(item => MatchesKind(BalanceUtils.GetKind(item.Id))).ToList();
        return found.Count switch
        {
            1 => found[0].Id,
            0 => throw new FormatException($"'{text}' is not an id or an id's name"),
            _ => throw new FormatException($"'{text}' may be {string.Join(" or ", found.Select(item => item.Name))}: write which"),
        };

        bool MatchesKind(int found) => kind == 0 ? found != (int)GameDataKind.General : found == kind;
    }

    [GeneratedRegex(@"^\d{1,3}(\.\d{1,3}){3}$")]
    private static partial Regex Dotted();
}
