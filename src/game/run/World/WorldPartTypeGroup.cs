namespace Talvo.Track;

/// <summary>The stretches of one kind.</summary>
public class WorldPartTypeGroup(WorldPart[] start, WorldPart[] loop)
{
    public WorldPart[] Start { get; } = start;
    public WorldPart[] Loop { get; } = loop;
}
