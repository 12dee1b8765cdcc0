namespace Talvo.Track;

/// <summary>A place on the track.</summary>
public class PathCoordinates
{
    public Road? road;
    public Lane lane;
    public int Segment;
    public float DistanceOnSegment;
}
