/*
 * Merges the tables of one file into rows by id, then wraps them with the file's kind. The public
 * Read first sends each line through the private Read, which finds or creates the row in _rows and
 * has CellReader fill it. Only then does it build each row through the schema, since a later table
 * may still add columns. A FormatException ends the work on one row, and the others go on.
 */
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Utils;

namespace Talvo.Content.Balance;

/// <summary>Converts a table file to JSON. A row may continue with more columns in a later table of the same file.</summary>
internal sealed class TableReader(TableFile file, RowSchema schema, ErrorList errors)
{
    private readonly CellReader _cells = new(schema);
    private readonly OrderedDictionary<uint, JObject> _rows = [];

    public JObject Read()
    {
        foreach (var (headings, rows) in file.Tables())
        {
            var visited = new HashSet<uint>();
            foreach (var (line, cells) in rows)
                errors.Catch(file.Location(line), () => Read(headings, cells, line, visited));
        }
        foreach (var (id, row) in _rows)
            errors.Catch(errors.LocationOf(id), () => schema.Read(row));
        return new()
        {
            { TalvoBalanceKeys.VERSION, 1 },
            { TalvoBalanceKeys.KIND, file.Kind },
            { TalvoBalanceKeys.PROTOTYPES, new JArray(_rows.Values) },
        };
    }

    private void Read(string[] headings, string[] cells, int line, HashSet<uint> visited)
    {
        if (cells.Length != headings.Length)
            throw new FormatException($"the row has {cells.Length} cells for {headings.Length} columns");
        var id = ItemNames.Read(cells[0], file.Kind);
        if (BalanceUtils.GetKind(id) != file.Kind)
            throw new FormatException($"{cells[0]} is not of kind {file.Kind}");
        if (!visited.Add(id))
            throw new FormatException($"{cells[0]} is defined twice");
        if (!_rows.TryGetValue(id, out var row))
        {
            _rows.Add(id, row = new() { { TalvoBalanceKeys.ID, id } });
            errors.SetLocation(id, file.Location(line));
        }
        // An empty cell adds no key, which leaves a later table free to fill it.
        for (var i = 1; i < cells.Length; i++)
            if (cells[i] != "")
                _cells.Read(headings[i], cells[i], row);
    }
}
