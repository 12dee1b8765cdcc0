using System.Reflection;

namespace Korvat.Core.Modular;

/// <summary>A registered submodule and its settings.</summary>
public sealed class InjectableModuleWrapper(object module, SubModuleAttribute mark)
{
    public Type ModuleType { get; } = module.GetType();

    public object Module { get; } = module;

    public bool ManualInstaniate { get; } = mark.ManualInstaniate;

    public bool ManualInit { get; } = mark.ManualInit;

    public bool update { get; } = mark.Update;

    public bool fixedUpdate { get; } = mark.FixedUpdate;

    /// <summary>The submodule's injected fields.</summary>
    public List<FieldInfo> Injects { get; } = [];
}
