namespace Talvo.Track;

public partial class LaneObjectObstacle
{
    /// <summary>How the obstacle is passed, or what it does to the runner.</summary>
    public enum ObstacleObjectType
    {
        Avoid = 0,
        Jump = 1,
        SlideUnder = 2,
        JumpOrSlideUnder = 3,
        RampUp = 4,
        RampDown = 5,
        RampLoop = 6,
        SpeedUp = 7,
        SpringBoard = 8,
        LaneChangeLeft = 9,
        LaneChangeRight = 10,
        AvoidRampLoop = 11,
    }

    /// <summary>The runner's death animation.</summary>
    public enum DeathAnimation
    {
        DeathAvoid = 400,
        DeathJumpOver = 401,
        DeathBack = 402,
        DeathElectric = 403,

        /// <summary>The runner falls into a hole in the road.</summary>
        DeathFall = 404,
    }

    public enum State
    {
        Normal = 0,
        Frozen = 1,
        Broken = 2,
        BossHit = 3,
    }
}
