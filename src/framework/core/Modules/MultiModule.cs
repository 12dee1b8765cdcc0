using System.Reflection;
using Korvat.Logging;

namespace Korvat.Core.Modular;

/// <summary>
/// An object composed of submodules, held in fields marked <see cref="SubModuleAttribute"/>. Submodules are created, initialized, updated
/// and destroyed in declaration order. All are created before any is injected, and all are injected before any is initialized.
/// </summary>
public abstract class MultiModule : IModule
{
    private readonly OrderedDictionary<Type, InjectableModuleWrapper> _modules = [];

    public virtual void Init() => InitSubModules();

    /// <summary>Safe to call after a failed Init. An exception from one submodule does not keep the others from being destroyed.</summary>
    public virtual void Destroy()
    {
        foreach (var wrapper in _modules.Values)
        {
            try
            {
                (wrapper.Module as IModule)?.Destroy();
            }
            catch (Exception exception)
            {
                Log.Error("The submodule {0} cannot be destroyed: {1}", wrapper.ModuleType.Name, exception);
            }
            foreach (var field in wrapper.Injects)
                field.SetValue(wrapper.Module, null);
        }
    }

    /// <summary>Creates the submodules marked ManualInstaniate and assigns them to their fields.</summary>
    protected abstract void ManualInstaniateSubmodules();

    protected abstract void PreSubModulesInject();

    protected abstract void PreSubModulesInit();

    protected abstract void PostSubModulesInit();

    protected void InitSubModules()
    {
        ManualInstaniateSubmodules();
        InstaniateSubModules();
        PreSubModulesInject();
        SubModuleInject();
        PreSubModulesInit();
        SubModulesInit();
        PostSubModulesInit();
    }

    protected List<InjectableModuleWrapper> GetSubModules() => [.. _modules.Values];

    private void InstaniateSubModules()
    {
        foreach (var field in FieldsOf(GetType()))
        {
            if (field.GetCustomAttribute<SubModuleAttribute>() is not { } attribute)
                continue;
            if (!attribute.ManualInstaniate)
                field.SetValue(this, Activator.CreateInstance(field.FieldType));
            var module =
                field.GetValue(this)
                ?? throw new InvalidOperationException(
                    $"Gamemodule \"{field.FieldType.FullName}\" marked as manual instantiatable and is not instantiated in ManualInstaniateSubmodules() !"
                );
            _modules.Add(module.GetType(), new(module, attribute));
        }
    }

    private void SubModuleInject()
    {
        foreach (var wrapper in _modules.Values)
        foreach (var field in FieldsOf(wrapper.ModuleType))
        {
            if (!field.IsDefined(typeof(InjectAttribute)))
                continue;
            field.SetValue(wrapper.Module, FindModule(field.FieldType));
            wrapper.Injects.Add(field);
        }
    }

    private object FindModule(Type type)
    {
        var matches = _modules.Values.Select(wrapper => wrapper.Module).Prepend(this).Where(type.IsInstanceOfType).Take(2).ToList();
        return matches.Count switch
        {
            0 => throw new InvalidOperationException($"Module not exists :{type.FullName}"),
            1 => matches[0],
            _ => throw new InvalidOperationException("Multiple modules can be injected!"),
        };
    }

    private void SubModulesInit()
    {
        foreach (var wrapper in _modules.Values)
            if (!wrapper.ManualInit && wrapper.Module is IModule module)
                module.Init();
    }

    /// <summary>Returns all instance fields in declaration order, base classes first.</summary>
    private static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type is null
            ? []
            : FieldsOf(type.BaseType)
                .Concat(
                    type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                        .OrderBy(field => field.MetadataToken)
                );
}
