using Talvo.Track;

namespace Talvo.Character;

/// <summary>The outcome of a collision between the runner and an obstacle.</summary>
/// <param name="IsResolved">False if another handler should decide.</param>
/// <param name="RequestedStateChange">The state to switch to.</param>
/// <param name="CharacterStateParam">The direction of a lane change.</param>
/// <param name="KillCharacter">Whether the runner dies.</param>
/// <param name="DeathType">The death animation.</param>
public readonly record struct CharacterObstacleCollisionResult(
    bool IsResolved,
    CharacterStateType RequestedStateChange,
    float CharacterStateParam,
    bool KillCharacter,
    LaneObjectObstacle.DeathAnimation DeathType
)
{
    public static readonly CharacterObstacleCollisionResult UnresolvedCollision = WithoutEffect(false);

    /// <summary>Resolved without any effect on the runner.</summary>
    public static readonly CharacterObstacleCollisionResult ResolvedCollision = WithoutEffect(true);

    /// <summary>Resolved with a state change.</summary>
    public static CharacterObstacleCollisionResult Request(CharacterStateType state, float param = 0) =>
        ResolvedCollision with
        {
            RequestedStateChange = state,
            CharacterStateParam = param,
        };

    private static CharacterObstacleCollisionResult WithoutEffect(bool isResolved) =>
        new(isResolved, CharacterStateType.None, 0, false, LaneObjectObstacle.DeathAnimation.DeathAvoid);
}
