/*
 * Plays the actions authored for an enum event. Play and PlayAsync share PlayActions, which
 * filters by environment and returns the longest duration, so that PlayAsync knows how long to
 * wait. Resets, settings and destruction instead go to the actions of all events through one
 * flattened array. Subclasses supply the enum and can extend Init and Reset.
 */
using System.Numerics;
using Stage;
using Talvo.Definitions;

namespace Talvo.Effects;

/// <summary>Maps game events to the authored effects of its object.</summary>
public abstract class FxEventManagerBase<T> : Script, IFxEventManager
    where T : struct, Enum
{
    public Dictionary<T, FxEvent> Events = [];

    /// <summary>Keeps <see cref="GameObjectToDisable"/> active only from the first effect until the next reset.</summary>
    public bool DisableGameObjectOnSpawn;
    public SceneObject? GameObjectToDisable;
    public bool AutoInit = true;

    private IFxAction[]? _actions;
    private bool _isSuspended;

    public GameEnvironmentType Environmnet { get; set; }

    /// <summary>
    /// Flattened on first use and then cached. Events added later would still play, because
    /// PlayActions reads the dictionary, but resets and setters would not reach their actions.
    /// </summary>
    private IFxAction[] Actions => _actions ??= [.. Events.Values.SelectMany(fxEvent => fxEvent.Actions)];

    public virtual void Init() { }

    /// <summary>Does nothing for an event without an effect.</summary>
    public void Play(T fxevent, Transform? target = null) => PlayActions(fxevent, target);

    /// <summary>Completes after the effect's duration.</summary>
    public async Task PlayAsync(T fxevent, Transform? target = null)
    {
        // Null means that nothing was played, so the task completes without waiting.
        if (PlayActions(fxevent, target) is { } seconds)
            await Wait.Seconds(seconds);
    }

    /// <summary>No effects play while suspended.</summary>
    public void Suspend(bool isSuspended) => _isSuspended = isSuspended;

    public virtual void Reset(bool forced)
    {
        foreach (var action in Actions)
            action.Reset(forced);
        ShowObject(false);
    }

    public void SetSpeed(float speed)
    {
        foreach (var action in Actions)
            action.SetSpeed(speed);
    }

    public void SetOffset(Vector3 offset)
    {
        foreach (var action in Actions)
            action.SetOffset(offset);
    }

    public void SetTargetTransform(Transform? target)
    {
        foreach (var action in Actions)
            action.SetCharacterTransform(target);
    }

    protected override void OnAwake()
    {
        if (AutoInit)
            Init();
    }

    protected override void OnDestroyed()
    {
        // Lets actions cancel or clean up what they started, such as a delayed activation that is
        // still waiting.
        foreach (var action in Actions)
            action.Destroy();
    }

    /// <summary>Returns the effect's duration, or null if no effect was played.</summary>
    private float? PlayActions(T fxevent, Transform? target)
    {
        // Leaves before anything is shown or reset, so a suspended or unknown event does not
        // disturb effects that are already running.
        if (_isSuspended || !Events.TryGetValue(fxevent, out var played))
            return null;
        ShowObject(true);
        // Must come before the loop, because the reset covers this event's own actions too and
        // would undo them if it ran later.
        if (played.StopOtherEventsWhenPlay)
            Reset(forced: true);
        var longest = 0f;
        foreach (var action in played.Actions)
        {
            // Common actions play everywhere, others only in the manager's own environment.
            // Skipped actions do not count towards the duration.
            if (action.Environment != GameEnvironmentType.Common && action.Environment != Environmnet)
                continue;
            action.Play(target);
            // The actions start without waiting for one another, so durations of 0.5 and 2 seconds
            // give 2, not 2.5.
            longest = Math.Max(longest, action.Await);
        }
        return longest;
    }

    private void ShowObject(bool isShown)
    {
        if (DisableGameObjectOnSpawn && GameObjectToDisable.Exists())
            GameObjectToDisable.IsActive = isShown;
    }
}
