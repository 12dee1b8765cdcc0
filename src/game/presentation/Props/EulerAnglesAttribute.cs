namespace Talvo.Props;

/// <summary>Marks a rotation that tools show and take in degrees about the axes.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EulerAnglesAttribute : Attribute;
