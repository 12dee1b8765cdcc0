/*
 * Numbers the actions that CameraEventNode casts to int for its animator parameter and casts back
 * to learn the current one. New actions need an unused number, and existing ones must keep theirs.
 */
namespace Talvo.Cameras;

public partial class CameraEventNode
{
    /// <summary>The actions that a camera reacts to. The animator controller depends on these values.</summary>
    public enum ECharacterAction
    {
        Idle = 0,
        Jump = 1,
        Slide = 2,
        SwipeLeft = 3,
        SwipeRight = 4,
        Falling = 5,
        Land = 6,
        Die = 7,
        Revive = 8,
        Collision = 9,
        AlmostDie = 10,
        LastObjectiveCompleted = 12,
        AfterBossDefeated = 13,
        MoveDownwardStart = 14,
        /// <summary>
        /// While this or MoveUpwardEnd is current, Play drops each new action.
        /// </summary>
        MoveDownwardEnd = 15,
        MoveUpwardStart = 16,
        MoveUpwardEnd = 17,
        LaneObjectSideHit = 18,
        CarModeCrash = 19,
        SpeedUp = 20,
        SpringBoard = 21,
        BossAttackMove = 22,
        BossHitTarget = 23,
        TurnStart = 24,
        TurnEnd = 25,
        TurnMid = 26,
    }
}
