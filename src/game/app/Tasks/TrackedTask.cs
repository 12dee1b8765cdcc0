using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo;

/// <summary>Base class of daily tasks and achievements: the player's progress towards a target, and whether it has been claimed.</summary>
public abstract class TrackedTask
{
    public const int STATE_LOCKED = 0;

    /// <summary>The target is reached and can be claimed.</summary>
    public const int STATE_UNLOCKED = 1;
    public const int STATE_CLAIMED = 2;

    private readonly TaskData _row;
    private bool _isClaimed;

    protected TrackedTask(TaskData row, float progress, bool claimed)
    {
        _row = row;
        _isClaimed = claimed;
        Progress = claimed ? row.ObjectiveValue : progress;
    }

    public uint ID => _row.ID;
    public float Progress { get; protected set; }

    public int State =>
        _isClaimed ? STATE_CLAIMED
        : Progress >= _row.ObjectiveValue ? STATE_UNLOCKED
        : STATE_LOCKED;

    /// <summary>From 0 to 1.</summary>
    public float ProgressRatio => _row.ObjectiveValue <= 0 ? 1 : Math.Clamp(Progress / _row.ObjectiveValue, 0, 1);

    /// <summary>Sort key of the screens: claimable tasks first, claimed ones last.</summary>
    internal int StateOrder =>
        State switch
        {
            STATE_UNLOCKED => 0,
            STATE_LOCKED => 1,
            _ => 2,
        };

    /// <summary>Returns true if this update reaches the target. A claimed task stays claimed.</summary>
    public virtual bool UpdateProgress(float progress)
    {
        if (_isClaimed)
            return false;
        var wasLocked = State == STATE_LOCKED;
        Progress = progress;
        return wasLocked && State == STATE_UNLOCKED;
    }

    public void SetClaimed() => _isClaimed = true;

    /// <summary>Looks up a task in the server's lists of claimed and started tasks.</summary>
    internal static (float Progress, bool Claimed) ReadState(JObject? json, uint id)
    {
        return (Find(ServerFields.TASKS_IN_PROGRESS)?[ServerFields.SCORE].AsFloat(0) ?? 0, Find(ServerFields.TASKS_CLAIMED) is not null);

        JValue? Find(string list) => json?[list].AsArray().FirstOrDefault(entry => entry[ServerFields.ID].AsUint(0) == id);
    }
}
