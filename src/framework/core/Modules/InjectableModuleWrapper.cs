/*
 * Keeps one submodule together with the settings read from its attribute at construction.
 * MultiModule creates a wrapper per submodule field, adds to Injects as it fills the module's
 * fields, and sets those same fields to null on Destroy.
 */
using System.Reflection;

namespace Korvat.Core.Modular;

/// <summary>A registered submodule and its settings.</summary>
public sealed class InjectableModuleWrapper(object module, SubModuleAttribute attribute)
{
    /// <summary>
    /// The runtime type, which may derive from the field's declared type. MultiModule uses it as
    /// the dictionary key, so one owner cannot register two submodules of the same runtime type.
    /// </summary>
    public Type ModuleType { get; } = module.GetType();

    public object Module { get; } = module;

    public bool ManualInstaniate { get; } = attribute.ManualInstaniate;

    public bool ManualInit { get; } = attribute.ManualInit;

    public bool update { get; } = attribute.Update;

    public bool fixedUpdate { get; } = attribute.FixedUpdate;

    /// <summary>The submodule's injected fields.</summary>
    public List<FieldInfo> Injects { get; } = [];
}
