namespace Talvo.Track;

/// <summary>A position on the track.</summary>
public class PathCoordinates
{
    public Road? road;
    public Lane lane;
    public int Segment;
    public float DistanceOnSegment;
}
