namespace Stage;

/// <summary>
/// The scripts subscribed to one callback, in execution order. Additions and removals take effect before the next iteration.
/// </summary>
internal sealed class ScriptList
{
    private static readonly Comparer<Script> ByTurn = Comparer<Script>.Create(
        (a, b) =>
            a.ScriptKind.Order != b.ScriptKind.Order ? a.ScriptKind.Order.CompareTo(b.ScriptKind.Order) : a.CallTurn.CompareTo(b.CallTurn)
    );
    private readonly List<Script> _scripts = [];
    private readonly List<Script> _newcomers = [];
    private readonly ScriptCall _call;
    private readonly Predicate<Script> _leaves;

    public ScriptList(ScriptCall call)
    {
        _call = call;
        _leaves = Leaves;
    }

    public void Add(Script script)
    {
        if ((script.Listed & _call) != 0)
            return;
        script.Listed |= _call;
        _newcomers.Add(script);
    }

    public void AddIfAnswered(Script script)
    {
        if ((script.ScriptKind.Calls & _call) != 0)
            Add(script);
    }

    /// <summary>Applies pending changes and returns the scripts to call. The list does not change until the next call.</summary>
    public List<Script> Next()
    {
        _scripts.RemoveAll(_leaves);
        foreach (var script in _newcomers)
            _scripts.Insert(~_scripts.BinarySearch(script, ByTurn), script);
        _newcomers.Clear();
        return _scripts;
    }

    public void Raise()
    {
        foreach (var script in Next())
        {
            if (script.TakesPart)
                script.Invoke(_call);
        }
    }

    public void Clear()
    {
        _scripts.Clear();
        _newcomers.Clear();
    }

    private bool Leaves(Script script)
    {
        if (script.TakesPart && !(_call == ScriptCall.Start && script.HasStarted))
            return false;
        script.Listed &= ~_call;
        return true;
    }
}
