namespace Korvat.Core.Modular;

/// <summary>Marks a submodule field to be injected with the one sibling module, or the owning module, that matches its type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;
