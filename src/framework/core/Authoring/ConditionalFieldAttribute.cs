namespace Korvat.Utils;

/// <summary>Tells an authoring tool to show a field only while another field has the given value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ConditionalFieldAttribute(string propertyToCheck, object? compareValue = null) : Attribute
{
    public string PropertyToCheck { get; } = propertyToCheck;

    public object? CompareValue { get; } = compareValue;
}
