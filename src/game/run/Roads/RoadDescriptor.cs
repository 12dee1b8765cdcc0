namespace Talvo.Track;

/// <summary>One road template of a run.</summary>
public class RoadDescriptor
{
    /// <summary>The template's index in the run's list of roads.</summary>
    public uint Id;
    public string Name = "";
    public required Road RoadPrefab;
}
