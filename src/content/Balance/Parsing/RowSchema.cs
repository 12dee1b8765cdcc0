using System.Collections;
using System.Globalization;
using System.Reflection;
using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Objectives;

namespace Talvo.Content.Balance;

/// <summary>Discovers a row type's columns by probing: a key belongs to the property whose value changes when the key is set.</summary>
internal sealed class RowSchema(Type type)
{
    private static readonly JValue[] Samples = [7, 1, 0, "text", "2/2/2002 2:02:02", new JArray([(JValue)7])];
    private readonly PropertyInfo[] _properties = type.GetProperties(BindingFlags.Public | BindingFlags.Instance);
    private readonly Dictionary<string, Type?> _columns = [];

    public BalanceData Read(JObject row) =>
        (BalanceData)Activator.CreateInstance(type, BindingFlags.DoNotWrapExceptions | BindingFlags.CreateInstance, null, [row], null)!;

    /// <summary>The type of the property that a column fills, or null if the game does not read the column.</summary>
    public Type? TypeOf(string column)
    {
        if (!_columns.TryGetValue(column, out var found))
            _columns[column] = found = Samples.Select(sample => ChangedBy(column, sample)).FirstOrDefault(changed => changed != null);
        return found;
    }

    private Type? ChangedBy(string column, JValue sample)
    {
        var row = new JObject { ["startdate"] = "1/1/2001 1:01:01", ["enddate"] = "1/1/2001 1:01:01" };
        var before = Read(row);
        row[column] = sample;
        try
        {
            var after = Read(row);
            return Array.Find(_properties, property => Format(property.GetValue(before)) != Format(property.GetValue(after)))?.PropertyType;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private static string Format(object? value) =>
        value switch
        {
            string text => text,
            Objective objective =>
                $"{objective.ID} {objective.PowerupReference} {objective.BossReference} {objective.EnvironmentReference} {objective.Value}",
            IEnumerable list => string.Join(',', list.Cast<object?>().Select(Format)),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        };
}
