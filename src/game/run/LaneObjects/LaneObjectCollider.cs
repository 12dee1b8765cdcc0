using Stage;

namespace Talvo.Track;

/// <summary>On a part of a lane object that can be touched: tells whose part it is.</summary>
public class LaneObjectCollider : Script
{
    public LaneObjectBase Reference = null!;
}
