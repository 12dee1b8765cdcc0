namespace Talvo.Track;

/// <summary>One road with what stands on it, as it was drawn.</summary>
public class Segment
{
    public uint Id;
    public uint RoadId;
    public uint SchemeId;

    /// <summary>A second scheme on the same road, with <see cref="HasExtension"/> only.</summary>
    public uint ExtensionSchemeId;
    public bool HasExtension;
    public WorldPartType? WorldPartTrigger;
}
