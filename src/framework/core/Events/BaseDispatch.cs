namespace Korvat.Core;

/// <summary>What all events of the framework have in common.</summary>
public abstract class BaseDispatch
{
    public abstract void RemoveAllListeners();
}
