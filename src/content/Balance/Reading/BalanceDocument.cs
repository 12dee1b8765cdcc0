/*
 * Builds the balance document from the table files and refuses to return it while any fault is
 * known. Read first has RowClasses find the row type for each table name, then converts file by
 * file, and finally loads the result into a BalanceService for BalanceRules to check. The
 * FaultList is shared by these steps, and it throws at two points: after conversion and after the
 * rules.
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
        var faults = new FaultList();
        var document = new JObject();
        var rowClasses = RowClasses(files, faults);
        // With 0 already in the set, a title without a kind fails the same test as a kind used
        // twice.
        var kinds = new HashSet<int> { 0 };
        foreach (var file in files)
        {
            faults.Mark(BalanceUtils.GetID(file.Kind, 0, 0, 0), file.Place(1));
            if (!kinds.Add(file.Kind))
                faults.Add(file.Place(1), "the title must name a kind that no other table has, as in '# Levels, kind 14'");
            if (rowClasses.TryGetValue(file.Name, out var rowClass))
                document.Add(file.Name, new TableReader(file, rowClass, faults).Read());
            else
                faults.Add(file.Place(1), "the game has no table of this name");
        }
        // The rules compare rows with each other, so they run only on a document whose tables were
        // all converted without a fault.
        faults.ThrowIfAny();

        var balance = new BalanceService();
        balance.InitBalance(document);
        foreach (var (row, fault) in BalanceRules.Check(balance, document))
            faults.Add(faults.PlaceOf(row), fault);
        faults.ThrowIfAny();
        return document;
    }

    /// <summary>Finds each table's row type by reflecting over the properties of <see cref="BalanceService"/>.</summary>
    private static Dictionary<string, RowClass> RowClasses(IReadOnlyCollection<TableFile> files, FaultList faults)
    {
        // Tables without rows are enough for the service to create its table objects, whose
        // generic argument is the row type. The count is taken before each Add, so the files get
        // the kinds 0, 1, 2 and so on, whatever their titles say.
        var empty = new JObject();
        foreach (var file in files)
            empty.Add(file.Name, new JObject { { TalvoBalanceKeys.KIND, empty.Count } });
        var balance = new BalanceService();
        balance.InitBalance(empty);

        var classes = new Dictionary<string, RowClass>();
        foreach (
            var property in typeof(BalanceService)
                .GetProperties()
                .Where(property => property.PropertyType.IsAssignableTo(typeof(IBalanceTable)))
        )
            if (property.GetValue(balance) is IBalanceTable table)
                classes.Add(table.Name, new RowClass(table.GetType().GetGenericArguments()[0]));
            else
                faults.Add("src/content/Balance", $"no file has the table for {nameof(BalanceService)}.{property.Name}");
        return classes;
    }
}
