using Korvat.Json;
using Talvo.Balance;
using Talvo.Content.Balance;
using Talvo.Definitions;

namespace Talvo.Content.Languages;

/// <summary>
/// The strings of one language, by id. A table's first column is headed "id" or with the name of a balance table; in the latter case the
/// other columns are the localized fields of that table's rows.
/// </summary>
internal sealed class Language
{
    private readonly TableFile _file;
    private readonly OrderedDictionary<string, (string Text, int Line)> _texts = [];

    private Language(TableFile file) => _file = file;

    public IEnumerable<string> Ids => _texts.Keys;

    public string? this[string id] => _texts.TryGetValue(id, out var found) ? found.Text : null;

    public static Language Read(TableFile file, BalanceService balance, ErrorList errors)
    {
        var language = new Language(file);
        foreach (var (headings, rows) in file.Tables())
        foreach (var (line, cells) in rows)
            errors.Catch(file.Location(line), () => language.Read(headings, cells, line, balance));
        return language;
    }

    /// <summary>The source location of a string, or the file's first line if the string is missing.</summary>
    public string LocationOf(string id) => _file.Location(_texts.TryGetValue(id, out var found) ? found.Line : 1);

    /// <summary>The file's title holds the language's display name and its code.</summary>
    public JObject ToDocument()
    {
        var title = _file.Title.Split(", ");
        return new()
        {
            [ServerFields.NAME] = title[0],
            [ServerFields.LANGUAGE_CODE] = title[^1],
            ["texts"] = new JObject(_texts.ToDictionary(entry => entry.Key, entry => (JValue)entry.Value.Text)),
        };
    }

    private void Read(string[] headings, string[] cells, int line, BalanceService balance)
    {
        if (cells.Length != headings.Length)
            throw new FormatException($"the row has {cells.Length} cells for {headings.Length} columns");
        for (var column = 1; column < cells.Length; column++)
            if (cells[column] != "" && !_texts.TryAdd(IdOf(headings, cells[0], column, balance), (cells[column], line)))
                throw new FormatException($"'{cells[0]}' is defined twice");
    }

    private static string IdOf(string[] headings, string cell, int column, BalanceService balance)
    {
        if (headings[0] == "id")
            return cell;
        var (kind, table) = balance.Tables.FirstOrDefault(table => table.Value == headings[0]);
        return table != null
            ? $"{table}_{headings[column]}_{ItemNames.Read(cell, kind)}"
            : throw new FormatException($"the balance has no table {headings[0]}");
    }
}
