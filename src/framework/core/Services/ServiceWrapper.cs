namespace Korvat.Core;

/// <summary>Holds one bound service, shared by all its contracts.</summary>
internal abstract class ServiceWrapper : IDisposable
{
    protected IService? _instance;

    public virtual IService? Get() => _instance;

    public virtual void Dispose()
    {
        var instance = _instance as IDisposable;
        _instance = null;
        instance?.Dispose();
    }
}

/// <summary>Holds a service instance supplied by the caller.</summary>
internal sealed class ExplicitServiceWrapper : ServiceWrapper
{
    public ExplicitServiceWrapper(IService? instance) => _instance = instance;
}

/// <summary>Creates its service on first use.</summary>
internal sealed class ImplicitServiceWrapper<InstanceType> : ServiceWrapper
{
    private bool _isResolved;

    public override IService? Get()
    {
        if (!_isResolved)
        {
            // Set before Initialize, so that a lookup from within Initialize finds this instance.
            _instance = (IService)Activator.CreateInstance<InstanceType>()!;
            _isResolved = true;
            _instance.Initialize();
        }
        return _instance;
    }

    /// <summary>Prevents the service from being recreated by a lookup during another service's disposal.</summary>
    public override void Dispose()
    {
        _isResolved = true;
        base.Dispose();
    }
}
