/*
 * Holds what the obstacle handlers share: the on-foot control, the character events and a helper
 * that plays effects on the runner.
 */
using System.Numerics;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

public abstract class ObstacleCollisionHandler : IObstacleCollisionHandler
{
    /// <summary>
    /// Both fields are null until the setters have run, so the setters must be called before
    /// HandleCollision.
    /// </summary>
    protected CharacterControl _control = null!;
    protected CharacterEvents _events = null!;

    public virtual void SetCharacterEventManager(CharacterEvents events) => _events = events;

    public virtual void SetCharacterControl(CharacterControl control) => _control = control;

    public abstract CharacterObstacleCollisionResult HandleCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType currentState
    );

    /// <summary>Plays an effect on the runner.</summary>
    protected void Play(FxEventType fxevent) => _control.CharacterActor.EventManager?.Play(fxevent);
}
