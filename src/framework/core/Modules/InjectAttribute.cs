namespace Korvat.Core.Modular;

/// <summary>Marks a field of a submodule that is filled with the one sibling, or the composite, that fits its type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;
