/*
 * Indexes the roads and schemes of a world by id, asset key, road type and difficulty. The
 * constructor builds everything once, and the getters only read it. Each road type with settings
 * and content gets two groups under one id: an ordinary one, which GetGroups returns, and a
 * rewarding one, reached only through GetRewardForGroup. TalvoSegmentProviderManager combines
 * these lookups to narrow a selection.
 */
using Korvat.Logging;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Track;

/// <inheritdoc cref="WorldDataSet"/>
public class TalvoWorldDataSet : WorldDataSet
{
    private readonly Dictionary<uint, LaneObjectScheme> _schemesId = [];
    private readonly Dictionary<string, LaneObjectScheme> _schemesGuid = [];
    private readonly Dictionary<uint, RoadDescriptor> _roadsId = [];
    private readonly Dictionary<string, RoadDescriptor> _roadsGuid = [];
    private readonly HashSet<RoadDescriptor> _roads = [];
    private readonly HashSet<SegmentGroup> _groups = [];
    private readonly Dictionary<uint, SegmentGroup> _rewardinschemes = [];
    private readonly Dictionary<int, HashSet<uint>> _schemesByDifficulty = [];
    private readonly Dictionary<RoadType, SegmentGroup> _roadTypes = [];
    private readonly HashSet<int> _difficulties = [];
    /// <summary>
    /// Without schemes these starting values remain, so the minimum is then greater than the
    /// maximum.
    /// </summary>
    private int _minDifficulty = int.MaxValue;
    private int _maxDifficulty;

    /// <summary>Road types without settings are never selected.</summary>
    public TalvoWorldDataSet(
        IReadOnlyList<LaneObjectScheme> schemes,
        IReadOnlyList<Road> roads,
        IReadOnlyList<RoadTypeData> roadTypeSettings
    )
    {
        // Roads and schemes need their ids before the groups can be built from them, and the
        // difficulty index reads the registered schemes.
        InitRoads(roads);
        InitSchemes(schemes);
        InitSegmentGroups(roadTypeSettings);
        InitDifficulty();
    }

    public IReadOnlySet<RoadDescriptor> Roads => _roads;

    public LaneObjectScheme? GetScheme(uint id) => _schemesId.GetValueOrDefault(id);

    /// <summary>Looks a scheme up by asset key.</summary>
    public LaneObjectScheme? GetScheme(string prefabId) => _schemesGuid.GetValueOrDefault(prefabId);

    public RoadDescriptor? GetRoad(uint id) => _roadsId.GetValueOrDefault(id);

    /// <summary>Looks a road up by asset key.</summary>
    public RoadDescriptor? GetRoad(string prefabId) => _roadsGuid.GetValueOrDefault(prefabId);

    /// <summary>
    /// A difficulty that no scheme has gives an empty set, so callers can probe any number.
    /// </summary>
    public IReadOnlySet<uint> GetSchemesIdsByDifficulty(int difficulty) => _schemesByDifficulty.GetValueOrDefault(difficulty) ?? [];

    public IReadOnlySet<int> GetDifficulties() => _difficulties;

    /// <summary>
    /// Returns null only for an unknown id; a known group without rewarding schemes gives a group
    /// with an empty scheme set.
    /// </summary>
    public SegmentGroup? GetRewardForGroup(uint groupId) => _rewardinschemes.GetValueOrDefault(groupId);

    public int GetMaxDifficulty() => _maxDifficulty;

    public int GetMinDifficulty() => _minDifficulty;

    /// <summary>
    /// Returns the stored group itself, so copy it before filtering; otherwise the ids are lost for
    /// later selections.
    /// </summary>
    public SegmentGroup? RoadTypeToSegmentGroup(RoadType type) => _roadTypes.GetValueOrDefault(type);

    /// <summary>
    /// The road's PrefabId must be registered, as the indexer throws for an unknown key. A road
    /// whose type has no settings gives null.
    /// </summary>
    public SegmentGroup? GetSegmentGroupByRoad(Road road) =>
        _groups.FirstOrDefault(group => group.RoadDescriptorIds.Contains(_roadsGuid[road.PrefabId].Id));

    /// <summary>Returns copies that may be filtered.</summary>
    public HashSet<SegmentGroup> GetGroups() => SegmentUtils.CopySegmentGroupHashSet(_groups);

    private void InitRoads(IReadOnlyList<Road> roads)
    {
        for (var i = 0u; i < roads.Count; i++)
        {
            var road = roads[(int)i];
            var descriptor = new RoadDescriptor
            {
                Id = i,
                Name = road.Name,
                RoadPrefab = road,
            };
            // The id is the list position and is written into the road itself, so building another
            // data set from the same roads overwrites it.
            road.RoadDescriptorId = i;
            _roadsId.Add(i, descriptor);
            // Asset keys of roads must be unique: a repeated one throws here, whereas a repeated
            // scheme is logged and skipped.
            _roadsGuid.Add(road.PrefabId, descriptor);
            _roads.Add(descriptor);
        }
    }

    private void InitSchemes(IReadOnlyList<LaneObjectScheme> schemes)
    {
        for (var i = 0u; i < schemes.Count; i++)
        {
            var scheme = schemes[(int)i];
            // The first scheme with a key wins. A skipped one leaves a gap in the ids: if the
            // third of four is a duplicate, the ids are 0, 1 and 3.
            if (!_schemesGuid.TryAdd(scheme.PrefabId, scheme))
            {
                Log.Error("Scheme is duplicated: {0}", scheme.Name);
                continue;
            }
            scheme.Id = i;
            _schemesId.Add(i, scheme);
        }
    }

    private void InitSegmentGroups(IReadOnlyList<RoadTypeData> roadTypeSettings)
    {
        foreach (var settings in roadTypeSettings)
        {
            var roads = _roads.Where(road => road.RoadPrefab.Type == settings.roadType).Select(road => road.Id).ToArray();
            var schemes = _schemesId.Values.Where(scheme => scheme.RoadType == settings.roadType).ToArray();
            // A type with only roads still gets a group, so its roads can be looked up although no
            // segment can be drawn from it.
            if (roads.Length == 0 && schemes.Length == 0)
                continue;
            // The count grows by one for each type kept, so ids run from 0 without gaps. They must
            // be unique because groups compare by id, and a repeated one would not be added to the
            // set.
            var key = (uint)_groups.Count;
            var trigger = settings.IsSubEnvironmentTrigger ? new TalvoWorldPartType(settings.TriggeredSubEnvironment) : null;
            // Kept out of the set of groups, so rewarding schemes do not turn up in ordinary
            // selection.
            _rewardinschemes.Add(key, MakeGroup(areRewarding: true));
            var ordinary = MakeGroup(areRewarding: false);
            _groups.Add(ordinary);
            // Throws if two settings name the same road type, so each type with content may be
            // listed once.
            _roadTypes.Add(settings.roadType, ordinary);

            SegmentGroup MakeGroup(bool areRewarding) =>
                new()
                {
                    Id = key,
                    RoadDescriptorIds = [.. roads],
                    SchemeIds = [.. schemes.Where(scheme => scheme.IsRewarding == areRewarding).Select(scheme => scheme.Id)],
                    WorldPartTrigger = trigger,
                };
        }
    }

    private void InitDifficulty()
    {
        foreach (var (id, scheme) in _schemesId)
        {
            // Rewarding schemes count here too, so they can widen the range from which the manager
            // draws its target.
            _minDifficulty = Math.Min(_minDifficulty, scheme.Difficulty);
            _maxDifficulty = Math.Max(_maxDifficulty, scheme.Difficulty);
            // Add returns true only for a new difficulty, so each set is created once.
            // Difficulties 2, 2 and 5 give two sets, the first with two ids.
            if (_difficulties.Add(scheme.Difficulty))
                _schemesByDifficulty.Add(scheme.Difficulty, []);
            _schemesByDifficulty[scheme.Difficulty].Add(id);
        }
    }

    /// <summary>A segment with its ids resolved.</summary>
    public record SegmentWrapper(Segment Segment, RoadDescriptor Road, LaneObjectScheme Scheme);
}
