using System.Text.RegularExpressions;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Utils;
using Talvo.Content.Balance;
using Talvo.Content.Building;

namespace Talvo.Content.Languages;

/// <summary>Packs the languages of the folder above, which the server hands out one by one.</summary>
internal sealed partial class LanguageContent : IContent
{
    private Language[] _languages = [];

    public async Task AddTo(ContentBuilder content)
    {
        var balance = new BalanceService();
        balance.InitBalance((await content.Of<BalanceContent>()).Document);
        _languages = Read(TableFile.In("Languages"), balance);
        Check(_languages, NeededTexts.OfCode().Concat(NeededTexts.Of(balance)));
        content.AddFile("languages.json", new JArray(_languages.Select(language => language.ToDocument())).ToJson());
    }

    /// <summary>For the ids in assets, once all are there.</summary>
    public void Check(IEnumerable<StageObject> assets) => Check(_languages, assets.SelectMany(NeededTexts.Of));

    internal static Language[] Read(IEnumerable<TableFile> files, BalanceService balance)
    {
        var faults = new FaultList();
        Language[] languages = [.. files.Select(file => Language.Read(file, balance, faults))];
        faults.ThrowIfAny();
        return languages;
    }

    /// <summary>The first language is the measure: it has all that is needed, and the others have the same, with places for the same values.</summary>
    internal static void Check(Language[] languages, IEnumerable<string> needed)
    {
        var faults = new FaultList();
        var first = languages[0];
        foreach (var id in needed.Distinct().Where(id => first[id] == null))
            faults.Add(first.PlaceOf(id), $"the game needs a text '{Show(id)}'");
        foreach (var language in languages.Skip(1))
        foreach (var id in first.Ids.Union(language.Ids).Where(id => Places(first[id]) != Places(language[id])))
            faults.Add(language.PlaceOf(id), $"'{Show(id)}' should say: {first[id] ?? "nothing, for the first language has no such text"}");
        faults.ThrowIfAny();
    }

    /// <summary>The numbers of the values that a text has places for; null for no text.</summary>
    private static string? Places(string? text) =>
        text == null ? null : string.Join(' ', Place().Matches(text).Select(place => place.Groups["number"].Value).Distinct().Order());

    /// <summary>With the ids of things as they are written in tables: "Currency_name_12.1.1.2".</summary>
    private static string Show(string id) => ItemId().Replace(id, item => BalanceUtils.Show(uint.Parse(item.Value)));

    [GeneratedRegex(@"\{(?<number>\d+)[^}]*\}")]
    private static partial Regex Place();

    [GeneratedRegex(@"(?<=_)\d{7,}$")]
    private static partial Regex ItemId();
}
