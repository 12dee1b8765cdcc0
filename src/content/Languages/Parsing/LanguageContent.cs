using System.Text.RegularExpressions;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Utils;
using Talvo.Content.Balance;
using Talvo.Content.Building;

namespace Talvo.Content.Languages;

/// <summary>Validates and packs the language files, which the server serves individually.</summary>
internal sealed partial class LanguageContent : IContentProvider
{
    private Language[] _languages = [];

    public async Task AddTo(ContentBuilder content)
    {
        var balance = (await content.Of<BalanceContent>()).Tables;
        _languages = Read(TableFile.In("Languages"), balance);
        Check(_languages, RequiredTexts.OfCode().Concat(RequiredTexts.Of(balance)));
        content.AddFile("languages.json", new JArray(_languages.Select(language => language.ToDocument())).ToJson());
    }

    /// <summary>Checks the localization ids used in assets. Call it after all assets have been added.</summary>
    public void Check(IEnumerable<StageObject> assets) => Check(_languages, assets.SelectMany(RequiredTexts.Of));

    internal static Language[] Read(IEnumerable<TableFile> files, BalanceService balance)
    {
        var errors = new ErrorList();
        Language[] languages = [.. files.Select(file => Language.Read(file, balance, errors))];
        errors.ThrowIfAny();
        return languages;
    }

    /// <summary>
    /// The first language is the reference: it must have every required string, and the others must have the same ids and format
    /// placeholders.
    /// </summary>
    internal static void Check(Language[] languages, IEnumerable<string> required)
    {
        var errors = new ErrorList();
        var first = languages[0];
        foreach (var id in required.Distinct().Where(id => first[id] == null))
            errors.Add(first.LocationOf(id), $"the game needs a string '{Show(id)}'");
        foreach (var language in languages.Skip(1))
        foreach (var id in first.Ids.Union(language.Ids).Where(id => Placeholders(first[id]) != Placeholders(language[id])))
            errors.Add(
                language.LocationOf(id),
                first[id] is { } text
                    ? $"'{Show(id)}' needs a translation, with all placeholders, of: {text}"
                    : $"the first language has no string '{Show(id)}'"
            );
        errors.ThrowIfAny();
    }

    /// <summary>The sorted placeholder indexes of a format string, or null if the string is null.</summary>
    private static string? Placeholders(string? text) =>
        text == null
            ? null
            : string.Join(' ', Placeholder().Matches(text).Select(location => location.Groups["number"].Value).Distinct().Order());

    /// <summary>Rewrites a trailing item id in dotted form, as in "Currency_name_12.1.1.2".</summary>
    private static string Show(string id) => ItemId().Replace(id, item => BalanceUtils.FormatId(uint.Parse(item.Value)));

    [GeneratedRegex(@"\{(?<number>\d+)[^}]*\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"(?<=_)\d{7,}$")]
    private static partial Regex ItemId();
}
