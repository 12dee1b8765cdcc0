namespace Talvo.Track;

/// <summary>Modifies road templates before they are pooled.</summary>
public interface RoadFilter
{
    /// <summary>Returns the same road or a replacement.</summary>
    Road Filter(Road road);
}
