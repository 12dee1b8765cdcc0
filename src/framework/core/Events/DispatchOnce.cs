namespace Korvat.Core;

/// <summary>An event that, once it has been raised, also calls each later listener at its adding.</summary>
public class DispatchOnce : Dispatch
{
    private bool _raised;

    public override void AddListener(Action action)
    {
        base.AddListener(action);
        if (_raised)
            action();
    }

    public override void AddListener(object? owner, Action action)
    {
        base.AddListener(owner, action);
        if (_raised)
            action();
    }

    public override void Raise()
    {
        base.Raise();
        _raised = true;
    }
}
