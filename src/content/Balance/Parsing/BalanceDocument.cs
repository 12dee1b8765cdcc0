/*
 * Turns the table files into the balance document in two stages. Read gets the row schemas from a
 * BalanceService loaded with empty tables, reads each file against its schema, and throws if
 * anything was reported. Only then does it load the result and run BalanceRules on it. One
 * ErrorList serves both stages and leads from the id of a row back to its place in the files.
 */
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Utils;

namespace Talvo.Content.Balance;

/// <summary>Combines the table files into one document and validates it by loading it as the client does.</summary>
internal static class BalanceDocument
{
    public static JObject Read(IReadOnlyCollection<TableFile> files)
    {
        var errors = new ErrorList();
        var document = new JObject();
        var schemas = RowSchemas(files, errors);
        // Kind 0 counts as taken from the start, so a file with kind 0 is rejected like a
        // duplicate.
        var kinds = new HashSet<int> { 0 };
        foreach (var file in files)
        {
            // Registers the title line under the id that has only the kind, so that an error about
            // a whole table, such as one without rows, has a location.
            errors.SetLocation(BalanceUtils.GetID(file.Kind, 0, 0, 0), file.Location(1));
            if (!kinds.Add(file.Kind))
                errors.Add(file.Location(1), "the title must name a kind that no other table has, as in '# Levels, kind 14'");
            if (schemas.TryGetValue(file.Name, out var schema))
                document.Add(file.Name, new TableReader(file, schema, errors).Read());
            else
                errors.Add(file.Location(1), "the game has no table of this name");
        }
        errors.ThrowIfAny();

        var balance = new BalanceService();
        balance.InitBalance(document);
        foreach (var (row, error) in BalanceRules.Check(balance, document))
            errors.Add(errors.LocationOf(row), error);
        errors.ThrowIfAny();
        return document;
    }

    /// <summary>Finds each table's row type by reflecting over the properties of <see cref="BalanceService"/>.</summary>
    private static Dictionary<string, RowSchema> RowSchemas(IReadOnlyCollection<TableFile> files, ErrorList errors)
    {
        var empty = new JObject();
        // Count is read before the table is added, so the placeholder kinds are 0, 1, 2 and so on,
        // and no two tables share one.
        foreach (var file in files)
            empty.Add(file.Name, new JObject { { TalvoBalanceKeys.KIND, empty.Count } });
        var balance = new BalanceService();
        balance.InitBalance(empty);

        var schemas = new Dictionary<string, RowSchema>();
        foreach (
            var property in typeof(BalanceService)
                .GetProperties()
                .Where(property => property.PropertyType.IsAssignableTo(typeof(IBalanceTable)))
        )
            if (property.GetValue(balance) is IBalanceTable table)
                schemas.Add(table.Name, new RowSchema(table.GetType().GetGenericArguments()[0]));
            else
                errors.Add("src/content/Balance", $"no file has the table for {nameof(BalanceService)}.{property.Name}");
        return schemas;
    }
}
