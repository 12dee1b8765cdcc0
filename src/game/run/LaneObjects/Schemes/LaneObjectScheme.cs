using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>A layout of lane objects for roads of one type. Its text has a line for each of them.</summary>
public class LaneObjectScheme
{
    private readonly Dictionary<int, List<LaneObjectSpawner>?> _children = [];

    /// <exception cref="FormatException">Two spawners have the same id.</exception>
    public LaneObjectScheme(RoadType roadType, IEnumerable<LaneObjectSpawner> spawners)
    {
        RoadType = roadType;
        Spawners = [.. spawners.OrderBy(spawner => spawner.Transform.Position.Z)];
        var families = Spawners.ToLookup(spawner => spawner.ParentID);
        foreach (var spawner in Spawners)
            if (!_children.TryAdd(spawner.ID, families.Contains(spawner.ID) ? [.. families[spawner.ID]] : null))
                throw new FormatException($"Two spawners of a scheme have the id {spawner.ID}.");
    }

    /// <summary>Given by the run's world data.</summary>
    public uint Id { get; set; }

    /// <summary>The key of its text.</summary>
    public string PrefabId { get; set; } = "";
    public string Name { get; set; } = "";
    public int Difficulty { get; set; }

    /// <summary>Comes only when the run owes the player a reward.</summary>
    public bool IsRewarding { get; set; }
    public RoadType RoadType { get; }

    /// <summary>In the order in which the runner meets them.</summary>
    public IReadOnlyList<LaneObjectSpawner> Spawners { get; }

    /// <exception cref="FormatException">A line is no spawner, as is an empty one, or an id comes twice.</exception>
    public static LaneObjectScheme Parse(RoadType roadType, string data) => new(roadType, data.Split('\n').Select(LaneObjectSpawner.Parse));

    /// <summary>Null for none.</summary>
    public List<LaneObjectSpawner>? GetChildSpawners(LaneObjectSpawner parent) => _children.GetValueOrDefault(parent.ID);

    public LaneObjectSpawner? GetParentSpawner(LaneObjectSpawner child) => Spawners.FirstOrDefault(spawner => spawner.ID == child.ParentID);

    public override string ToString() => string.Join('\n', Spawners);
}
