namespace Talvo.Track;

/// <summary>Selects the part to play on each switch to a type: the start parts in order, then the loop parts in rotation.</summary>
public class WorldPartSelector(WorldPartType type, WorldPartTypeGroup group)
{
    private int _index;
    private bool _inLoop;

    public WorldPartType Type { get; set; } = type;
    public WorldPart CurrentPart => PartsOf(_inLoop)[_index];

    public bool IsValidPosition(int index, bool inLoop) => PartsOf(inLoop).ElementAtOrDefault(index) != null;

    /// <summary>Returns false without changing anything if there is no such part.</summary>
    public bool SetPosition(int index, bool inLoop)
    {
        if (!IsValidPosition(index, inLoop))
            return false;
        (_index, _inLoop) = (index, inLoop);
        return true;
    }

    public void Reset() => (_index, _inLoop) = (0, !IsValidPosition(0, false));

    /// <summary>Without loop parts, the last start part is repeated.</summary>
    public void Next()
    {
        if (!SetPosition(_index + 1, _inLoop))
            SetPosition(0, true);
    }

    private WorldPart[] PartsOf(bool inLoop) => inLoop ? group.Loop : group.Start;
}
