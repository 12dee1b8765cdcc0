namespace Talvo.Data;

/// <summary>Marks an authored field whose value is a set of flags.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumFlagsAttribute : Attribute;
