namespace Korvat.Utils;

/// <summary>Offers a field while any of the others has its value, which are matched by position.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MultiConditionalOrFieldAttribute(string[] propertiesToCheck, object[] compareValues) : Attribute
{
    public string[] PropertiesToCheck { get; } = propertiesToCheck;

    public object[] CompareValues { get; } = compareValues;
}
