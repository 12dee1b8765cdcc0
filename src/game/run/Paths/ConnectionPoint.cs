using Stage;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>The pose at which the next road is attached.</summary>
[Authored]
public class ConnectionPoint
{
    public SimpleTransform point = SimpleTransform.Identity;

    /// <summary>Whether only roads of <see cref="RoadType"/> may follow.</summary>
    public bool RoadTypeConstrain;
    public RoadType RoadType;
}
