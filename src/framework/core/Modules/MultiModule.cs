using System.Reflection;
using Korvat.Logging;

namespace Korvat.Core.Modular;

/// <summary>
/// An object that is put together from submodules, the fields marked <see cref="SubModuleAttribute"/>. The order in which they are
/// declared is the order in which they are made, started, updated and destroyed. All of them exist before the first is injected, and
/// all are injected before the first is started.
/// </summary>
public abstract class MultiModule : IModule
{
    private readonly OrderedDictionary<Type, InjectableModuleWrapper> _modules = [];

    public virtual void Init() => InitSubModules();

    /// <summary>Also for one whose start has failed. A submodule that cannot end holds up none of the others.</summary>
    public virtual void Destroy()
    {
        foreach (var wrapper in _modules.Values)
        {
            try
            {
                (wrapper.Module as IModule)?.Destroy();
            }
            catch (Exception fault)
            {
                Log.Error("{0} has not ended: {1}", wrapper.ModuleType.Name, fault);
            }
            foreach (var field in wrapper.Injects)
                field.SetValue(wrapper.Module, null);
        }
    }

    /// <summary>Makes the submodules marked so and stores them in their fields.</summary>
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
            if (field.GetCustomAttribute<SubModuleAttribute>() is not { } mark)
                continue;
            if (!mark.ManualInstaniate)
                field.SetValue(this, Activator.CreateInstance(field.FieldType));
            var module =
                field.GetValue(this)
                ?? throw new InvalidOperationException(
                    $"Gamemodule \"{field.FieldType.FullName}\" marked as manual instantiatable and is not instantiated in ManualInstaniateSubmodules() !"
                );
            _modules.Add(module.GetType(), new(module, mark));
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
        var fitting = _modules.Values.Select(wrapper => wrapper.Module).Prepend(this).Where(type.IsInstanceOfType).Take(2).ToList();
        return fitting.Count switch
        {
            0 => throw new InvalidOperationException($"Module not exists :{type.FullName}"),
            1 => fitting[0],
            _ => throw new InvalidOperationException("Multiple modules can be injected!"),
        };
    }

    private void SubModulesInit()
    {
        foreach (var wrapper in _modules.Values)
            if (!wrapper.ManualInit && wrapper.Module is IModule module)
                module.Init();
    }

    /// <summary>All fields in the order of their declaration, those of base classes first.</summary>
    private static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type is null
            ? []
            : FieldsOf(type.BaseType)
                .Concat(
                    type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                        .OrderBy(field => field.MetadataToken)
                );
}
