namespace Korvat.Core;

/// <summary>An event that, once raised, calls every later listener as soon as it is added.</summary>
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
