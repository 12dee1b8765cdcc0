namespace Talvo.Props;

/// <summary>Marks a rotation that tools display and edit as Euler angles.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EulerAnglesAttribute : Attribute;
