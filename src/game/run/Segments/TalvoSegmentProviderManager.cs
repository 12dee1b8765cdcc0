/*
 * Decides which segments may follow the ones already spawned. AddSpawnedSegment records each
 * segment in a short history and a reward counter; FilterSegments reads both and narrows the
 * caller's groups. If a reward is due and available, it alone decides the result; otherwise recent
 * layouts and roads are excluded before a difficulty is chosen. SetWorldDataSet must be called
 * before either method, and the groups passed in must be copies, because their sets are changed in
 * place.
 */
using Korvat.Utils;
using Stage;

namespace Talvo.Track;

/// <summary>
/// Selects a rewarding scheme after <see cref="RewardingSchemeFrequency"/> segments without one. Otherwise avoids recent roads and layouts,
/// and selects a difficulty near the current one.
/// </summary>
public class TalvoSegmentProviderManager : SegmentProviderManager
{
    private const uint cachedSegmentLimit = 4;
    private const double DifficultySpread = 0.8;

    private readonly Queue<(uint Road, string? Layout)> _spawnedSegments = [];
    /// <summary>
    /// Holds only rewarding schemes that were offered by ApplyRewardingToGroups, which is enough to
    /// recognise them when they are reported as spawned.
    /// </summary>
    private readonly HashSet<uint> _rewardingSchemeIds = [];
    private readonly Random _random = new(SharedRandom.Range(0, int.MaxValue));
    private WorldDataSet _dataSet = null!;
    private float _difficulty;
    private int _schemesWithoutReward;

    /// <summary>The number of segments between rewarding schemes; 0 disables them.</summary>
    public int RewardingSchemeFrequency { get; set; }

    public void SetWorldDataSet(WorldDataSet dataSet) => _dataSet = dataSet;

    public void SetDifficulty(float difficulty) => _difficulty = difficulty;

    public Random GetRandom() => _random;

    public void AddSpawnedSegment(uint roadId, uint schemeId)
    {
        // The counter changes on spawning, not on offering, so a reward that is offered but not
        // reported stays due. With a frequency of 5, five ordinary segments in a row make the next
        // one rewarding.
        _schemesWithoutReward = _rewardingSchemeIds.Contains(schemeId) ? 0 : _schemesWithoutReward + 1;
        _spawnedSegments.Enqueue((roadId, LayoutOf(schemeId)));
        if (_spawnedSegments.Count > cachedSegmentLimit)
            _spawnedSegments.Dequeue();
    }

    public void FilterSegments(ref HashSet<SegmentGroup> groups)
    {
        var isRewardDue = RewardingSchemeFrequency != 0 && _schemesWithoutReward >= RewardingSchemeFrequency;
        // If no group has a reward, the ordinary filters run and the counter keeps growing, so the
        // next call tries again.
        if (isRewardDue && ApplyRewardingToGroups(ref groups))
            return;
        // Comes before the difficulty step, so that step searches only what the exclusions left
        // over.
        ApplySpawnRestriction(groups);
        GetSegmentsForDifficulty((int)Math.Round(GetRandomNumFromDifficulty()), groups);
    }

    private bool ApplyRewardingToGroups(ref HashSet<SegmentGroup> groups)
    {
        foreach (var group in groups)
        {
            if (_dataSet.GetRewardForGroup(group.Id) is not { SchemeIds: { Count: > 0 } schemes })
                continue;
            var scheme = schemes.ElementAt(RandomUtils.Range(_random, 0, schemes.Count));
            _rewardingSchemeIds.Add(scheme);
            // The reward group shares its id with the ordinary one, so the road still comes from
            // the same road type; only the scheme is fixed.
            groups = [new(group) { SchemeIds = [scheme] }];
            return true;
        }
        return false;
    }

    /// <summary>Excludes recently used layouts and roads, latest first. Each is excluded only if an alternative remains.</summary>
    private void ApplySpawnRestriction(HashSet<SegmentGroup> groups)
    {
        // Layouts go before roads, so if both cannot be avoided, it is the road that may repeat.
        foreach (var (_, layout) in _spawnedSegments.Reverse())
            TryExclude(groups, group => group.SchemeIds, id => LayoutOf(id) == layout);
        foreach (var (road, _) in _spawnedSegments.Reverse())
            TryExclude(groups, group => group.RoadDescriptorIds, id => id == road);
    }

    private string? LayoutOf(uint schemeId) => _dataSet.GetScheme(schemeId)?.Layout;

    private static void TryExclude(HashSet<SegmentGroup> groups, Func<SegmentGroup, HashSet<uint>> idsOf, Predicate<uint> isExcluded)
    {
        // Checked across all groups before anything is removed, so the choice never becomes empty.
        // Excluding id 1 from the sets {1, 2} and {1} leaves {2} and drops the second group; from
        // {1} alone it does nothing.
        if (groups.All(group => idsOf(group).All(id => isExcluded(id))))
            return;
        foreach (var group in groups)
            idsOf(group).RemoveWhere(isExcluded);
        groups.RemoveWhere(group => idsOf(group).Count == 0);
    }

    /// <summary>Without schemes the minimum exceeds the maximum, for which <c>Math.Clamp</c> would throw.</summary>
    private double GetRandomNumFromDifficulty() =>
        Math.Min(
            Math.Max(MathUtils.SampleGaussian(_random, _difficulty, DifficultySpread), _dataSet.GetMinDifficulty()),
            _dataSet.GetMaxDifficulty()
        );

    /// <summary>Keeps the nearest available difficulty, preferring the harder one on a tie.</summary>
    private void GetSegmentsForDifficulty(int difficulty, HashSet<SegmentGroup> groups)
    {
        var (min, max) = (_dataSet.GetMinDifficulty(), _dataSet.GetMaxDifficulty());
        // The limit reaches the farther end of the range. With a range of 1 to 5 and a target of
        // 4, the order is 4, 5, 3, 6, 2, 7, 1.
        for (var i = 0; i <= Math.Max(max - difficulty, difficulty - min); i++)
            if (ApplySchemesDifficultyIfCan(difficulty + i, groups) || ApplySchemesDifficultyIfCan(difficulty - i, groups))
                return;
    }

    private bool ApplySchemesDifficultyIfCan(int difficulty, HashSet<SegmentGroup> groups)
    {
        var schemes = _dataSet.GetSchemesIdsByDifficulty(difficulty);
        // Tested first so that a failed attempt leaves the groups intact for the next difficulty.
        if (!groups.Any(group => group.SchemeIds.Overlaps(schemes)))
            return false;
        // Groups may end up without schemes here; they stay in the set, and the weighted draw in
        // TalvoSegmentProvider passes over them.
        foreach (var group in groups)
            group.SchemeIds.IntersectWith(schemes);
        return true;
    }
}
