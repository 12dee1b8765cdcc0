using Stage;

namespace Talvo.Track;

/// <summary>Connects a lane of a junction to a lane of the branch road.</summary>
[Authored]
public class LaneConnection
{
    public Lane From;
    public Lane To;
}
