namespace Stage;

/// <summary>On a field: it is stored though not public. On a class: it is a record that components and data assets may hold.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredAttribute : Attribute;
