namespace Talvo.Track;

/// <summary>A selected combination of road and scheme.</summary>
public class Segment
{
    public uint Id;
    public uint RoadId;
    public uint SchemeId;

    /// <summary>A second scheme for the same road; valid only if <see cref="HasExtension"/> is set.</summary>
    public uint ExtensionSchemeId;
    public bool HasExtension;
    public WorldPartType? WorldPartTrigger;
}
