namespace Korvat.Core;

/// <summary>Holds one bound service, whichever of its contracts leads to it.</summary>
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

/// <summary>Holds a service that was made elsewhere.</summary>
internal sealed class ExplicitServiceWrapper : ServiceWrapper
{
    public ExplicitServiceWrapper(IService? instance) => _instance = instance;
}

/// <summary>Makes its service when it is first asked for.</summary>
internal sealed class ImplicitServiceWrapper<InstanceType> : ServiceWrapper
{
    private bool _isSettled;

    public override IService? Get()
    {
        if (!_isSettled)
        {
            // Settled first: a lookup from within its own start finds this instance instead of making another.
            _instance = (IService)Activator.CreateInstance<InstanceType>()!;
            _isSettled = true;
            _instance.Initialize();
        }
        return _instance;
    }

    /// <summary>A service that another one looks up in its own disposal is not made anew.</summary>
    public override void Dispose()
    {
        _isSettled = true;
        base.Dispose();
    }
}
