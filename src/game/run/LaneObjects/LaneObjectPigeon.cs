using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>A pickup that summons a helper pigeon.</summary>
public class LaneObjectPigeon : LaneObjectPickup
{
    public PigeonType PigeonType;
}
