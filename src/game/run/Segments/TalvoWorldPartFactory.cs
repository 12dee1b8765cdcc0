/*
 * Turns authored segment setups into WorldPart objects whose sequences hold one
 * TalvoSegmentProvider per segment. For each segment, CreateProvider copies the road groups in
 * _segments, lets Restrict narrow the copy by one restriction after another, and collects ids of
 * schemes for an optional extension. The provider then gets what is left, its chances and the
 * shared manager.
 */
using Korvat.Logging;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>Builds world parts from their setups.</summary>
public class TalvoWorldPartFactory(TalvoWorldDataSet dataset, SegmentProviderManager providerManager)
{
    /// <summary>
    /// Groups without roads are left out here, since a segment needs a road to spawn.
    /// </summary>
    private readonly HashSet<SegmentGroup> _segments = [.. dataset.GetGroups().Where(group => group.RoadDescriptorIds.Count > 0)];

    public WorldPart[] CreateWorldParts(LevelPartSetup[] setups) => Array.ConvertAll(setups, CreateWorldPart);

    public WorldPart CreateWorldPart(LevelPartSetup setup) =>
        new()
        {
            HasEndPosition = setup.HasEndPosition,
            EndPosition = setup.EndPosition,
            StartSequence = CreateSequence(setup.StartSegments),
            LoopSequence = CreateSequence(setup.LoopSegments),
            EndSequence = CreateSequence(setup.EndSegments),
        };

    public ProviderSequence CreateSequence(SegmentSetup[] setup) => new() { Providers = Array.ConvertAll(setup, CreateProvider) };

    private SegmentProvider CreateProvider(SegmentSetup setup)
    {
        // Restrict edits the id sets of groups in place, so it must work on a copy and not on
        // _segments, which the segments share.
        var groups = SegmentUtils.CopySegmentGroupHashSet(_segments);
        var extensions = new List<uint>();
        foreach (var restriction in setup.Restrictions)
        {
            // Restrictions add up: if one Spawn restriction lists roads 1 and 2 and the next lists
            // 2 and 3, only road 2 remains.
            Restrict(groups, restriction);
            if (setup.HasExtension)
                AddExtensions(extensions, setup);
        }
        // Setups give percentages and the provider takes fractions, so 25 becomes 0.25.
        var provider = new TalvoSegmentProvider(groups, extensions)
        {
            SpawnChance = setup.SpawnChance / 100,
            ExtensionSpawnChance = setup.ExtensionSpawnChance / 100,
        };
        provider.SetManager(providerManager);
        return provider;
    }

    private void Restrict(HashSet<SegmentGroup> groups, SegmentRestriction restriction)
    {
        var isSpawn = restriction.type == RestrictionType.Spawn;
        // An empty road type list is skipped for Spawn, but for NotSpawn it intersects with
        // nothing and so removes all groups.
        if (!isSpawn || restriction.IsOneOfRoadTypes.Length > 0)
            groups.IntersectWith(GroupsOf(restriction.IsOneOfRoadTypes));
        var roads = RoadsOf(restriction.IsOneOfRoads);
        var schemes = SchemesOf(restriction.IsOneOfSchemes);
        foreach (var group in groups)
        {
            Narrow(group.RoadDescriptorIds, roads);
            Narrow(group.SchemeIds, schemes);
        }
        // A group must keep both a road and a scheme to be usable.
        groups.RemoveWhere(group => group.RoadDescriptorIds.Count == 0 || group.SchemeIds.Count == 0);

        void Narrow(HashSet<uint> ids, HashSet<uint>? listed)
        {
            // Null means that nothing was listed, so the ids stay as they are. An empty set is
            // different: under Spawn it clears them.
            if (listed == null)
                return;
            if (isSpawn)
                ids.IntersectWith(listed);
            else
                ids.ExceptWith(listed);
        }
    }

    private void AddExtensions(List<uint> extensions, SegmentSetup setup)
    {
        extensions.AddRange(SchemesOf(setup.ExtensionSchemes) ?? []);
        extensions.AddRange(GroupsOf(setup.ExtensionRoadTypes).SelectMany(group => group.SchemeIds));
    }

    private IEnumerable<SegmentGroup> GroupsOf(RoadType[] roadTypes) =>
        roadTypes.Select(dataset.RoadTypeToSegmentGroup).OfType<SegmentGroup>();

    private HashSet<uint>? RoadsOf(AssetData[] assets) => IdsOf(assets, asset => dataset.GetRoad(asset.PrefabID)?.Id);

    private HashSet<uint>? SchemesOf(AssetData[] assets) => IdsOf(assets, asset => dataset.GetScheme(asset.PrefabID)?.Id);

    /// <summary>Returns null for an empty list.</summary>
    private static HashSet<uint>? IdsOf(AssetData[] assets, Func<AssetData, uint?> idOf)
    {
        if (assets.Length == 0)
            return null;
        // Assets that fail to resolve are logged and skipped, so the result can be empty without
        // being null.
        var ids = new HashSet<uint>();
        foreach (var asset in assets)
            if (idOf(asset) is { } id)
                ids.Add(id);
            else
                Log.Error("A segment setup references an asset that is not in the run's environment: {0}", asset);
        return ids;
    }
}
