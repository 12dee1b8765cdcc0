using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>Calls a pigeon that helps.</summary>
public class LaneObjectPigeon : LaneObjectPickup
{
    public PigeonType PigeonType;
}
