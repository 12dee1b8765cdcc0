namespace Korvat.Core.Modular;

/// <summary>Marks a field of a <see cref="MultiModule"/> that holds one of its submodules.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SubModuleAttribute : Attribute
{
    /// <summary>If true, the owner creates the submodule in ManualInstaniateSubmodules.</summary>
    public bool ManualInstaniate { get; set; }

    /// <summary>If true, the owner calls the submodule's Init itself.</summary>
    public bool ManualInit { get; set; }

    public bool Update { get; set; }

    public bool FixedUpdate { get; set; }
}
