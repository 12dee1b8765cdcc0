using Stage;

namespace Talvo.Track;

/// <summary>At a junction: a lane that goes on as a lane of a road of its own.</summary>
[Authored]
public class LaneConnection
{
    public Lane From;
    public Lane To;
}
