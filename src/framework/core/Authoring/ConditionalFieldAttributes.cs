namespace Korvat.Utils;

/// <summary>Tells an authoring tool to offer a field only while another one has a certain value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ConditionalFieldAttribute(string propertyToCheck, object? compareValue = null) : Attribute
{
    public string PropertyToCheck { get; } = propertyToCheck;

    public object? CompareValue { get; } = compareValue;
}

/// <summary>Offers a field only while all the others have their values, which are matched by position.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MultiConditionalFieldAttribute(string[] propertiesToCheck, object[] compareValues) : Attribute
{
    public string[] PropertiesToCheck { get; } = propertiesToCheck;

    public object[] CompareValues { get; } = compareValues;
}

/// <summary>Offers a field while any of the others has its value, which are matched by position.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MultiConditionalOrFieldAttribute(string[] propertiesToCheck, object[] compareValues) : Attribute
{
    public string[] PropertiesToCheck { get; } = propertiesToCheck;

    public object[] CompareValues { get; } = compareValues;
}
