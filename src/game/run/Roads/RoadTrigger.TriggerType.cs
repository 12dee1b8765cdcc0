/*
 * Names the kinds of effect a RoadTrigger can have; the values are explicit, so reordering the
 * members does not change their numbers.
 */
namespace Talvo.Track;

public partial class RoadTrigger
{
    public enum TriggerType
    {
        Death = 0,
        VehicleMode = 1,
        LaneConstraint = 2,

        /// <summary>Has no effect.</summary>
        PigeonConstraint = 3,
        BossMode = 4,
        FlyConstraint = 5,
        FlyOffsetConstraint = 6,
        FlyCanEndConstraint = 7,
        FlySpeedConstraint = 8,
        SpeechEvent = 9,
        GadgetConstraint = 10,
    }
}
