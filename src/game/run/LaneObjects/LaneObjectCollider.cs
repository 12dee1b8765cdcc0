using Stage;

namespace Talvo.Track;

/// <summary>Links a collider to the lane object that it belongs to.</summary>
public class LaneObjectCollider : Script
{
    public LaneObjectBase Reference = null!;
}
