namespace Stage;

/// <summary>
/// The scripts subscribed to one callback, in execution order. Additions and removals take effect before the next iteration.
/// </summary>
internal sealed class ScriptList
{
    private static readonly Comparer<Script> ByExecutionOrder = Comparer<Script>.Create(
        (a, b) =>
            a.TypeInfo.Order != b.TypeInfo.Order
                ? a.TypeInfo.Order.CompareTo(b.TypeInfo.Order)
                : a.SequenceNumber.CompareTo(b.SequenceNumber)
    );
    private readonly List<Script> _scripts = [];
    private readonly List<Script> _added = [];
    private readonly ScriptCallback _call;
    private readonly Predicate<Script> _tryUnsubscribe;

    public ScriptList(ScriptCallback call)
    {
        _call = call;
        _tryUnsubscribe = TryUnsubscribe;
    }

    public void Add(Script script)
    {
        if ((script.Subscriptions & _call) != 0)
            return;
        script.Subscriptions |= _call;
        _added.Add(script);
    }

    public void AddIfOverridden(Script script)
    {
        if ((script.TypeInfo.Callbacks & _call) != 0)
            Add(script);
    }

    /// <summary>Applies pending changes and returns the scripts to call. The list does not change until the next call.</summary>
    public List<Script> Next()
    {
        _scripts.RemoveAll(_tryUnsubscribe);
        foreach (var script in _added)
            _scripts.Insert(~_scripts.BinarySearch(script, ByExecutionOrder), script);
        _added.Clear();
        return _scripts;
    }

    public void Raise()
    {
        foreach (var script in Next())
        {
            if (script.IsRunning)
                script.Invoke(_call);
        }
    }

    public void Clear()
    {
        _scripts.Clear();
        _added.Clear();
    }

    private bool TryUnsubscribe(Script script)
    {
        if (script.IsRunning && !(_call == ScriptCallback.Start && script.HasStarted))
            return false;
        script.Subscriptions &= ~_call;
        return true;
    }
}
