namespace Korvat.Utils;

/// <summary>Offers a field only while all the others have their values, which are matched by position.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MultiConditionalFieldAttribute(string[] propertiesToCheck, object[] compareValues) : Attribute
{
    public string[] PropertiesToCheck { get; } = propertiesToCheck;

    public object[] CompareValues { get; } = compareValues;
}
