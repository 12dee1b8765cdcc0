namespace Talvo.Track;

/// <summary>Changes road templates for a run, before there are copies of them.</summary>
public interface RoadFilter
{
    Road? Filter(Road? road);
}
