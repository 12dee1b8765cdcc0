namespace Talvo.Track;

/// <summary>The world parts of one type.</summary>
public class WorldPartTypeGroup(WorldPart[] start, WorldPart[] loop)
{
    public WorldPart[] Start { get; } = start;
    public WorldPart[] Loop { get; } = loop;
}
