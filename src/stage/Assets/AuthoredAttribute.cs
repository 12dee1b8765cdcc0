namespace Stage;

/// <summary>
/// On a field: serializes it even though it is not public. On a class or struct: allows it as serialized data in components and data
/// assets.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredAttribute : Attribute;
