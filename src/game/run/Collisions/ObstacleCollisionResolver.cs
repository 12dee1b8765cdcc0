using System.Numerics;
using Talvo.Events;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>The rules for a runner on foot who touches an obstacle: some go by its kind, some by its state.</summary>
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

    /// <summary>Not resolved where no rule knows the kind of the touched part.</summary>
    /// <param name="obstacle">What he touches.</param>
    /// <param name="collision">The touched part of it.</param>
    /// <param name="offset">The place of the hit, seen from the runner.</param>
    /// <param name="characterCurrentStates">How he moves.</param>
    public CharacterObstacleCollisionResult ResolveObstacleTypeCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType characterCurrentStates
    ) =>
        _typeHandlers.GetValueOrDefault(collision.ObstacleType)?.HandleCollision(obstacle, collision, offset, characterCurrentStates)
        ?? default;

    /// <inheritdoc cref="ResolveObstacleTypeCollision"/>
    /// <summary>Not resolved where no rule knows the state of the obstacle.</summary>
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
