/*
 * Fills one slot of a world part: a chance roll may skip it, then the manager narrows a copy of
 * the groups and a scheme, a road and perhaps an extension scheme are drawn. SetManager must come
 * before GetSegment, since it supplies both the filter and the random generator. That generator is
 * the manager's own, so the draws here and in its filtering advance the same sequence.
 */
using Korvat.Utils;

namespace Talvo.Track;

/// <summary>Picks a random segment from its groups. Every pair of group and scheme is equally likely.</summary>
public class TalvoSegmentProvider(HashSet<SegmentGroup> segments, List<uint> extensionSchemes) : SegmentProvider
{
    private SegmentProviderManager _manager = null!;
    private Random _random = null!;

    /// <summary>Probability from 0 to 1.</summary>
    public float SpawnChance { get; set; } = 1;

    /// <summary>Probability from 0 to 1 that the road gets a second scheme.</summary>
    public float ExtensionSpawnChance { get; set; }

    public void SetManager(SegmentProviderManager manager)
    {
        _manager = manager;
        _random = manager.GetRandom();
    }

    public Segment? GetSegment()
    {
        if (SpawnChance < RandomUtils.NextFloat(_random))
            return null;
        // Filtering removes ids from the sets in place, so a copy keeps the full choice for the
        // next call.
        var groups = SegmentUtils.CopySegmentGroupHashSet(segments);
        _manager.FilterSegments(ref groups);
        return GetRandomSegment(groups);
    }

    private Segment? GetRandomSegment(HashSet<SegmentGroup> groups)
    {
        // One index runs over the schemes of all groups laid end to end. With groups of 3 and 5
        // schemes, index 4 passes the first group, becomes 1 and selects the second scheme of the
        // second group.
        var index = RandomUtils.Range(_random, 0, groups.Sum(group => group.SchemeIds.Count));
        foreach (var group in groups)
        {
            if (index >= group.SchemeIds.Count)
            {
                index -= group.SchemeIds.Count;
                continue;
            }
            var segment = new Segment
            {
                SchemeId = group.SchemeIds.ElementAt(index),
                RoadId = group.RoadDescriptorIds.ElementAt(RandomUtils.Range(_random, 0, group.RoadDescriptorIds.Count)),
                WorldPartTrigger = group.WorldPartTrigger,
            };
            segment.HasExtension = GetExtension(out segment.ExtensionSchemeId);
            return segment;
        }
        // Reached if no group has a scheme left; the slot is then skipped.
        return null;
    }

    private bool GetExtension(out uint schemeId)
    {
        schemeId = 0;
        // The extension comes from its own list and does not pass through the manager's filter.
        if (extensionSchemes.Count == 0 || RandomUtils.NextFloat(_random) > ExtensionSpawnChance)
            return false;
        schemeId = extensionSchemes[RandomUtils.Range(_random, 0, extensionSchemes.Count)];
        return true;
    }
}
