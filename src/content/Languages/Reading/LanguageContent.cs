using System.Text.RegularExpressions;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Content.Balance;
using Talvo.Content.Building;

namespace Talvo.Content.Languages;

/// <summary>Packs the languages of the folder above, which the server hands out one by one.</summary>
internal sealed partial class LanguageContent : IContent
{
    public async Task AddTo(ContentBuilder content)
    {
        var balance = new BalanceService();
        balance.InitBalance((await content.Of<BalanceContent>()).Document);
        content.AddFile("languages.json", Read([.. TableFile.In("Languages")], balance).ToJson());
    }

    /// <summary>The first file is the measure: the others have the same texts, with the same places for values.</summary>
    internal static JArray Read(IReadOnlyList<TableFile> files, BalanceService balance)
    {
        var faults = new FaultList();
        var languages = files.Select(file => Language.Read(file, balance, faults)).ToList();
        var first = languages[0];
        foreach (var language in languages.Skip(1))
        foreach (var id in first.Ids.Union(language.Ids).Where(id => Places(first[id]) != Places(language[id])))
            faults.Add(language.PlaceOf(id), $"'{id}' should be like: {first[id] ?? "nothing, for the first language has no such text"}");
        faults.ThrowIfAny();
        return new JArray(languages.Select(language => language.ToDocument()));
    }

    /// <summary>The numbers of the values in a text, in their order; null for no text.</summary>
    private static string? Places(string? text) =>
        text == null ? null : string.Join(' ', Place().Matches(text).Select(place => place.Groups["number"].Value).Distinct().Order());

    [GeneratedRegex(@"\{(?<number>\d+)[^}]*\}")]
    private static partial Regex Place();
}
