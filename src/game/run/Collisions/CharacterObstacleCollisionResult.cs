using Talvo.Track;

namespace Talvo.Character;

/// <summary>What becomes of a runner who has touched an obstacle.</summary>
/// <param name="IsResolved">The matter is settled; otherwise another rule may decide.</param>
/// <param name="RequestedStateChange">How he has to move from now on.</param>
/// <param name="CharacterStateParam">The direction of a change of lane.</param>
/// <param name="KillCharacter">He dies.</param>
/// <param name="DeathType">How it looks.</param>
public readonly record struct CharacterObstacleCollisionResult(
    bool IsResolved,
    CharacterStateType RequestedStateChange,
    float CharacterStateParam,
    bool KillCharacter,
    LaneObjectObstacle.DeathAnimation DeathType
)
{
    public static readonly CharacterObstacleCollisionResult UnresolvedCollision = Nothing(false);

    /// <summary>Settled, and nothing happens to him.</summary>
    public static readonly CharacterObstacleCollisionResult ResolvedCollision = Nothing(true);

    /// <summary>Settled: he moves differently from now on.</summary>
    public static CharacterObstacleCollisionResult Request(CharacterStateType state, float param = 0) =>
        ResolvedCollision with
        {
            RequestedStateChange = state,
            CharacterStateParam = param,
        };

    private static CharacterObstacleCollisionResult Nothing(bool isResolved) =>
        new(isResolved, CharacterStateType.None, 0, false, LaneObjectObstacle.DeathAnimation.DeathAvoid);
}
