namespace Korvat.Core;

/// <summary>Base class of the framework's events.</summary>
public abstract class BaseDispatch
{
    public abstract void RemoveAllListeners();
}
