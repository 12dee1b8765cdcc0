namespace Korvat.Utils;

/// <summary>Shows a field while any of the named fields has its given value, matched by index.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MultiConditionalOrFieldAttribute(string[] propertiesToCheck, object[] compareValues) : Attribute
{
    public string[] PropertiesToCheck { get; } = propertiesToCheck;

    public object[] CompareValues { get; } = compareValues;
}
