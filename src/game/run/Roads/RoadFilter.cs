namespace Talvo.Track;

/// <summary>Changes road templates for a run, before there are copies of them.</summary>
public interface RoadFilter
{
    /// <summary>The same road, or another one in its place.</summary>
    Road Filter(Road road);
}
