using System.Numerics;
using Talvo.Events;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Selects the collision handler for the on-foot runner by obstacle type or obstacle state.</summary>
public class ObstacleCollisionResolver
{
    private readonly Dictionary<LaneObjectObstacle.ObstacleObjectType, IObstacleCollisionHandler> _typeHandlers = [];
    private readonly Dictionary<LaneObjectObstacle.State, IObstacleCollisionHandler> _stateHandlers = [];
    private readonly CharacterControl _control;
    private readonly CharacterEvents _events = EventLocator.Find<CharacterEvents>();

    public ObstacleCollisionResolver(CharacterControl control)
    {
        _control = control;
        Add(new FrozenStateCollisionHandler());
        Add(new KillerStateCollisionHandler());
        Add(new SpeedUpCollisionHandler());
        Add(new SpringboardCollisionHandler());
        Add(new LaneChangeLeftCollisionHandler());
        Add(new LaneChangeRightCollisionHandler());
        Add(new SlideCollisionHandler());
        Add(new RampCollisionHandler());
    }

    /// <summary>Returns an unresolved result if no handler matches the collider's obstacle type.</summary>
    /// <param name="obstacle">The obstacle that was hit.</param>
    /// <param name="collision">The collider that was hit, with its settings.</param>
    /// <param name="offset">The hit point relative to the runner.</param>
    /// <param name="characterCurrentStates">The runner's active states.</param>
    public CharacterObstacleCollisionResult ResolveObstacleTypeCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType characterCurrentStates
    ) =>
        _typeHandlers.GetValueOrDefault(collision.ObstacleType)?.HandleCollision(obstacle, collision, offset, characterCurrentStates)
        ?? default;

    /// <summary>Returns an unresolved result if no handler matches the obstacle's state.</summary>
    public CharacterObstacleCollisionResult ResolveObstacleStateCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType characterCurrentStates
    ) =>
        _stateHandlers.GetValueOrDefault(obstacle.ObstacleState)?.HandleCollision(obstacle, collision, offset, characterCurrentStates)
        ?? default;

    private void Add(IObstacleCollisionHandler handler)
    {
        foreach (var type in (handler as IObstacleTypeCollisionHandler)?.Types ?? [])
            _typeHandlers.Add(type, handler);
        foreach (var state in (handler as IObstacleStateCollisionHandler)?.States ?? [])
            _stateHandlers.Add(state, handler);
        handler.SetCharacterControl(_control);
        handler.SetCharacterEventManager(_events);
    }
}
