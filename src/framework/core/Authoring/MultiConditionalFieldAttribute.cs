namespace Korvat.Utils;

/// <summary>Shows a field only while all the named fields have the given values, matched by index.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MultiConditionalFieldAttribute(string[] propertiesToCheck, object[] compareValues) : Attribute
{
    public string[] PropertiesToCheck { get; } = propertiesToCheck;

    public object[] CompareValues { get; } = compareValues;
}
