using System.Diagnostics.CodeAnalysis;
using Korvat.Logging;

namespace Korvat.Core;

/// <summary>
/// The global service registry. A service can be found by its class, its base classes and each of its interfaces that extends <see
/// cref="IService"/>. The first service bound to a contract keeps it.
/// </summary>
public static class ServiceLocator
{
    private static readonly OrderedDictionary<Type, ServiceWrapper> _contracts = [];

    public static void Bind<T>(BindType bindType)
        where T : class
    {
        var wrapper = Register<T>(new ImplicitServiceWrapper<T>());
        if (bindType == BindType.Immediate)
            wrapper.Get();
    }

    public static void Bind<T>(T instance)
        where T : class
    {
        if (instance is null)
            throw new ApplicationException("Cannot bind null instance");
        Register<T>(new ExplicitServiceWrapper(instance as IService)).Get()!.Initialize();
    }

    /// <summary>Creates and initializes the service immediately, then passes it to the initializer.</summary>
    public static T Bind<T>(Action<T> initializer)
        where T : class
    {
        var service = (T)Register<T>(new ImplicitServiceWrapper<T>()).Get()!;
        initializer(service);
        return service;
    }

    /// <summary>Returns a service that must be bound. Use <see cref="Find{T}"/> for one that may be missing.</summary>
    public static T Get<T>()
        where T : class => Find<T>() ?? throw new InvalidOperationException($"The service {typeof(T).Name} is not bound.");

    /// <summary>Binds the service first if nothing has, as in a preview scene.</summary>
    public static T GetOrBind<T>()
        where T : class
    {
        if (!HasContract<T>())
            Bind<T>(BindType.Lazy);
        return Get<T>();
    }

    public static T? Find<T>()
        where T : class => _contracts.TryGetValue(typeof(T), out var wrapper) ? wrapper.Get() as T : null;

    public static bool HasContract<T>()
        where T : class => _contracts.ContainsKey(typeof(T));

    public static void Release<T>()
        where T : class
    {
        if (!_contracts.TryGetValue(typeof(T), out var wrapper))
            return;
        foreach (var contract in _contracts.Where(entry => entry.Value == wrapper).Select(entry => entry.Key).ToList())
            _contracts.Remove(contract);
        wrapper.Dispose();
    }

    /// <summary>
    /// Disposes every service in binding order and clears the registry. Exceptions are logged and do not stop the others.
    /// </summary>
    public static void Flush()
    {
        foreach (var wrapper in _contracts.Values)
            try
            {
                wrapper.Dispose();
            }
            catch (Exception exception)
            {
                Log.Error("A service cannot be disposed: {0}", exception);
            }
        _contracts.Clear();
    }

    private static ServiceWrapper Register<T>(ServiceWrapper wrapper)
    {
        if (!IsTypeAllowed(typeof(T)))
            throw new ApplicationException($"Cannot bind type: {typeof(T).Name}");
        if (_contracts.ContainsKey(typeof(T)))
            throw new ApplicationException($"Cannot re-bind service type: {typeof(T).Name}");
        CollectTypes(typeof(T), wrapper);
        return wrapper;
    }

    private static void CollectTypes(Type? type, ServiceWrapper wrapper)
    {
        for (; IsTypeAllowed(type); type = type.BaseType)
        {
            _contracts.TryAdd(type, wrapper);
            foreach (var contract in type.GetInterfaces())
                CollectTypes(contract, wrapper);
        }
    }

    private static bool IsTypeAllowed([NotNullWhen(true)] Type? type) =>
        type != typeof(IService)
        && typeof(IService).IsAssignableFrom(type)
        && type.Namespace?.Split('.')[0] is not ("System" or "Microsoft" or "Stage");
}
