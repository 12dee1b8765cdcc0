using System.Reflection;

namespace Korvat.Core.Modular;

/// <summary>A submodule as its composite has registered it.</summary>
public sealed class InjectableModuleWrapper(object module, SubModuleAttribute mark)
{
    public Type ModuleType { get; } = module.GetType();

    public object Module { get; } = module;

    public bool ManualInstaniate { get; } = mark.ManualInstaniate;

    public bool ManualInit { get; } = mark.ManualInit;

    public bool update { get; } = mark.Update;

    public bool fixedUpdate { get; } = mark.FixedUpdate;

    /// <summary>The fields of the submodule that injection has filled.</summary>
    public List<FieldInfo> Injects { get; } = [];
}
