using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>A layout of lane objects for one road type. Its text form has one line per spawner.</summary>
public class LaneObjectScheme
{
    private readonly Dictionary<int, List<LaneObjectSpawner>?> _children = [];

    /// <exception cref="FormatException">Two spawners have the same id.</exception>
    public LaneObjectScheme(RoadType roadType, IEnumerable<LaneObjectSpawner> spawners)
    {
        RoadType = roadType;
        Spawners = [.. spawners.OrderBy(spawner => spawner.Transform.Position.Z)];
        var childrenByParent = Spawners.ToLookup(spawner => spawner.ParentID);
        foreach (var spawner in Spawners)
            if (!_children.TryAdd(spawner.ID, childrenByParent.Contains(spawner.ID) ? [.. childrenByParent[spawner.ID]] : null))
                throw new FormatException($"Two spawners of a scheme have the id {spawner.ID}.");
    }

    /// <summary>Assigned by the run's world data set.</summary>
    public uint Id { get; set; }

    /// <summary>The asset key of the scheme's text.</summary>
    public string PrefabId { get; set; } = "";
    public string Name { get; set; } = "";

    /// <inheritdoc cref="SchemeData.Layout"/>
    public string Layout { get; set; } = "";
    public int Difficulty { get; set; }

    /// <summary>A rewarding scheme is chosen only when a reward is due.</summary>
    public bool IsRewarding { get; set; }
    public RoadType RoadType { get; }

    /// <summary>Sorted by distance along the road.</summary>
    public IReadOnlyList<LaneObjectSpawner> Spawners { get; }

    /// <exception cref="FormatException">A line is empty or malformed, or an id occurs twice.</exception>
    public static LaneObjectScheme Parse(RoadType roadType, string data) => new(roadType, data.Split('\n').Select(LaneObjectSpawner.Parse));

    /// <summary>Returns null if the spawner has no children.</summary>
    public List<LaneObjectSpawner>? GetChildSpawners(LaneObjectSpawner parent) => _children.GetValueOrDefault(parent.ID);

    public LaneObjectSpawner? GetParentSpawner(LaneObjectSpawner child) => Spawners.FirstOrDefault(spawner => spawner.ID == child.ParentID);

    public override string ToString() => string.Join('\n', Spawners);
}
