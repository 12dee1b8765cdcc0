namespace Talvo.Track;

/// <summary>Picks the stretch to play each time a run changes into a kind: the start parts one after another, then the loop parts in turn.</summary>
public class WorldPartSelector(WorldPartType type, WorldPartTypeGroup group)
{
    private int _index;
    private bool _inLoop;

    public WorldPartType Type { get; set; } = type;
    public WorldPart CurrentPart => PartsOf(_inLoop)[_index];

    public bool IsValidPosition(int index, bool inLoop) => PartsOf(inLoop).ElementAtOrDefault(index) != null;

    /// <summary>False, and nothing changes, for a part that there is not.</summary>
    public bool SetPosition(int index, bool inLoop)
    {
        if (!IsValidPosition(index, inLoop))
            return false;
        (_index, _inLoop) = (index, inLoop);
        return true;
    }

    public void Reset() => (_index, _inLoop) = (0, !IsValidPosition(0, false));

    /// <summary>Without loop parts the last start part stays.</summary>
    public void Next()
    {
        if (!SetPosition(_index + 1, _inLoop))
            SetPosition(0, true);
    }

    private WorldPart[] PartsOf(bool inLoop) => inLoop ? group.Loop : group.Start;
}
