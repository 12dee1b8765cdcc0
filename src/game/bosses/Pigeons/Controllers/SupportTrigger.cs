using System.Numerics;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>A zone on a road that changes how a support pigeon follows, until the runner enters the next road.</summary>
public class SupportTrigger : Script
{
    public bool UseLaneConstrait;
    public Lane LaneConstrait;
    public bool UseCustomOffset;
    public Vector3 OffsetConstrait;
    public bool UseCustomDistance;
    public float Distance;

    /// <summary>Whether the pigeon changes lanes with the runner.</summary>
    public bool FullFollow;
}
