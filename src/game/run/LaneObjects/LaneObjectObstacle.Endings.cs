using System.Numerics;
using Korvat.Core;
using Talvo.Character;
using Talvo.Effects;
using Talvo.Events;

namespace Talvo.Track;

/// <content>The end of an obstacle, and what it counts as.</content>
public partial class LaneObjectObstacle
{
    /// <summary>How an obstacle ends. A passed, frozen or broken obstacle can still change to an ending with a higher value.</summary>
    public enum Ending
    {
        None,
        Passed,
        Frozen,

        /// <summary>Broken by a dashing or protected runner, by the umbrella or by a pigeon.</summary>
        Broken,
        SlideKicked,
        Shattered,
    }

    private Ending _ending;

    /// <summary>Ends the obstacle and raises its events. Returns false if it has already ended and cannot change to this ending.</summary>
    /// <param name="offset">The hit point relative to the runner.</param>
    public bool End(Ending ending, Vector3 offset = default)
    {
        if (ending <= _ending || _ending > Ending.Broken)
            return false;
        var isCounted = _ending != Ending.None;
        _ending = ending;
        var events = EventLocator.Find<CharacterEvents>();
        (State State, Dispatch? Event, FxEventType? Effect) result = ending switch
        {
            Ending.Frozen => (State.Frozen, null, null),
            Ending.Broken => (State.Broken, events.DestroyedObstacle, null),
            Ending.Shattered => (ObstacleState, events.DestroyedObstacle, FxEventType.INGAME_LO_Break),
            Ending.SlideKicked => (ObstacleState, events.SlideKick, FxEventType.INGAME_LO_SlideKicked),
            _ => (ObstacleState, null, null),
        };
        SwitchState(result.State);
        if (ending > Ending.Frozen)
            SetCollidersEnabled(false);
        result.Event?.Raise();
        if (!isCounted && IsEnemy)
            events.DisarmEnemies.Raise();
        if (!isCounted && IsDrone)
            events.SurviveDrones.Raise();
        if (result.Effect is { } effect)
            PlayFX(effect, offset, null);
        return true;
    }
}
