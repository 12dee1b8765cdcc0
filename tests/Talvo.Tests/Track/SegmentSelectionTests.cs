/*
 * Checks how a segment, a road paired with a scheme, is picked from a data set. The constructor
 * builds the data set and a manager, which holds the difficulty and the segments spawned so far; a
 * provider made from a setup then reads both whenever GetSegment is called. A test that wants the
 * history to count must therefore pass each segment to AddSpawnedSegment itself. Tests with their
 * own data set also hand it to the manager before they create a provider.
 */
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Tests.Track;

/// <summary>
/// Three road types: A with two roads and schemes of difficulties 1, 2 and 5, B with one road and one scheme, and C without a road.
/// </summary>
public sealed class SegmentSelectionTests : StageTest
{
    private const RoadType A = RoadType.StraightNormal3Lanes;
    private const RoadType B = RoadType.Alley;
    private const RoadType C = RoadType.Dock;

    private readonly TalvoWorldDataSet _data;
    private readonly TalvoSegmentProviderManager _manager;

    public SegmentSelectionTests()
    {
        // "gift" has the same difficulty as "plain" and differs in being rewarding. "lost" belongs
        // to a type without a road, so it can be in a group but never in a segment.
        _data = new(
            [
                Scheme("easy", A, 1),
                Scheme("plain", A, 2),
                Scheme("hard", A, 5),
                Scheme("gift", A, 2, isRewarding: true),
                Scheme("alley", B, 2),
                Scheme("lost", C, 2),
            ],
            [Road("a1", A), Road("a2", A), Road("b", B)],
            [
                new() { roadType = RoadType.Fly },
                new() { roadType = A },
                new()
                {
                    roadType = B,
                    IsSubEnvironmentTrigger = true,
                    TriggeredSubEnvironment = SubEnvironment.Subway,
                },
                new() { roadType = C },
            ]
        );
        _manager = new();
        _manager.SetWorldDataSet(_data);
        _manager.SetDifficulty(2);
    }

    [Fact]
    public void Road_types_with_roads_or_schemes_make_groups_in_the_order_of_their_settings()
    {
        // Fly comes first in the settings but has neither roads nor schemes, so it takes no number
        // and A gets 0. C gets 2 on the strength of its scheme alone.
        Assert.Equal([0u, 1, 2], _data.GetGroups().Select(group => group.Id));
        // A has four schemes, but only easy, plain and hard count here; "gift" is kept in the
        // reward of the group.
        Assert.Equal((2, 3), (_data.RoadTypeToSegmentGroup(A)!.RoadDescriptorIds.Count, _data.RoadTypeToSegmentGroup(A)!.SchemeIds.Count));
        Assert.Equal([_data.GetScheme("gift")!.Id], _data.GetRewardForGroup(0)!.SchemeIds);
        Assert.Null(_data.RoadTypeToSegmentGroup(RoadType.Fly));
        Assert.Equal((1, 5), (_data.GetMinDifficulty(), _data.GetMaxDifficulty()));
    }

    [Fact]
    public void A_scheme_that_is_listed_twice_counts_once()
    {
        // Both schemes share a prefab id and differ in difficulty, which shows that the first one
        // stays: the maximum is 1, not 9.
        var data = new TalvoWorldDataSet([Scheme("same", A, 1), Scheme("same", A, 9)], [], [new() { roadType = A }]);
        Assert.Contains("Scheme is duplicated: same", Assert.Single(TakeErrors()));
        Assert.Equal((1, 1), (data.GetMaxDifficulty(), data.GetGroups().Single().SchemeIds.Count));
    }

    /// <summary>
    /// Each case pairs restrictions with the names that may turn up, roads and schemes together in
    /// ordinal order. Conditions within one restriction must all hold: "alley" is allowed by name
    /// in the third case, yet its type has no allowed road, so only "a2 easy" is left. A NotSpawn
    /// restriction only takes away from what another one admits, so alone it gives nothing.
    /// </summary>
    public static TheoryData<SegmentRestriction[], string> Restrictions =>
        new()
        {
            { [], "a1 a2 alley b easy hard plain" },
            { [new() { IsOneOfRoadTypes = [B] }], "alley b" },
            { [new() { IsOneOfRoads = [Asset("a2")], IsOneOfSchemes = [Asset("easy"), Asset("alley")] }], "a2 easy" },
            {
                [new() { IsOneOfRoadTypes = [A] }, Without(new() { IsOneOfRoadTypes = [A], IsOneOfSchemes = [Asset("easy")] })],
                "a1 a2 hard plain"
            },
            { [Without(new() { IsOneOfSchemes = [Asset("easy")] })], "" },
            { [new() { IsOneOfRoadTypes = [RoadType.Fly] }], "" },
        };

    [Theory, MemberData(nameof(Restrictions))]
    public void Restrictions_narrow_the_roads_and_schemes(SegmentRestriction[] restrictions, string names)
    {
        var selected = new SortedSet<string>(StringComparer.Ordinal);
        var provider = Provider(new TalvoSegmentSetupManual(100, restrictions, false, 0, [], []));
        for (var i = 0; i < 200; i++)
        {
            // Difficulties 0 to 5 take turns so that the schemes of difficulty 1, 2 and 5 all get
            // their chance; at a fixed difficulty some names could be missing from the set.
            _manager.SetDifficulty(i % 6);
            if (provider.GetSegment() is not { } segment)
                continue;
            selected.Add(_data.GetRoad(segment.RoadId)!.Name);
            selected.Add(_data.GetScheme(segment.SchemeId)!.Name);
        }
        Assert.Equal(names, string.Join(' ', selected));
    }

    [Fact]
    public void Neither_road_nor_scheme_comes_twice_in_a_row_where_there_is_another()
    {
        var provider = Provider(TestTrack.Only(A));
        // The ids 99 stand for no previous segment, so the first comparison passes.
        var last = new Segment { RoadId = 99, SchemeId = 99 };
        for (var i = 0; i < 100; i++)
        {
            var segment = provider.GetSegment()!;
            Assert.NotEqual((last.RoadId, last.SchemeId), (segment.RoadId, segment.SchemeId));
            // Stricter than the line before: road and scheme must each differ from the last, not
            // just the pair. With two roads in A, they have to alternate.
            Assert.False(last.RoadId == segment.RoadId || last.SchemeId == segment.SchemeId);
            _manager.AddSpawnedSegment(segment.RoadId, segment.SchemeId);
            last = segment;
        }

        var only = Provider(TestTrack.Only(B));
        // B has a single road and a single scheme, so both calls give the same ids. Once these are
        // reported as spawned, the provider must still repeat them rather than return null.
        _manager.AddSpawnedSegment(only.GetSegment()!.RoadId, only.GetSegment()!.SchemeId);
        Assert.NotNull(only.GetSegment());
    }

    [Fact]
    public void A_layout_does_not_come_twice_in_a_row_on_two_road_types()
    {
        string[] layouts = ["swing", "dizzy"];
        // Each layout exists once for A and once for B under different names. After "left swing",
        // "right swing" is another scheme on another road but still a repeat, so only a "dizzy"
        // scheme may follow.
        var data = new TalvoWorldDataSet(
            [
                .. layouts.Select(layout => Scheme($"left {layout}", A, 1, layout: layout)),
                .. layouts.Select(layout => Scheme($"right {layout}", B, 1, layout: layout)),
            ],
            [Road("a", A), Road("b", B)],
            [new() { roadType = A }, new() { roadType = B }]
        );
        _manager.SetWorldDataSet(data);
        // The Provider helper is bound to the data set of the fixture, so the provider is built
        // here from the local one.
        var provider = new TalvoWorldPartFactory(data, _manager).CreateSequence([TestTrack.Any()]).Providers[0];
        var last = "";
        for (var i = 0; i < 50; i++)
        {
            var segment = provider.GetSegment()!;
            _manager.AddSpawnedSegment(segment.RoadId, segment.SchemeId);
            var layout = data.GetScheme(segment.SchemeId)!.Layout;
            Assert.NotEqual(last, layout);
            last = layout;
        }
    }

    [Theory]
    [InlineData(-5, "easy")]
    [InlineData(20, "hard")]
    public void The_difficulty_of_the_run_chooses_the_scheme(float difficulty, string scheme)
    {
        // Both values lie outside the range 1 to 5 of the schemes, and the nearest end is chosen:
        // -5 gives "easy" and 20 gives "hard". The segments are not reported as spawned, since
        // avoiding repeats would force another scheme.
        _manager.SetDifficulty(difficulty);
        var provider = Provider(TestTrack.Only(A));
        for (var i = 0; i < 20; i++)
            Assert.Equal(scheme, _data.GetScheme(provider.GetSegment()!.SchemeId)!.Name);
    }

    [Fact]
    public void A_reward_comes_when_it_is_due()
    {
        _manager.RewardingSchemeFrequency = 3;
        var provider = Provider(TestTrack.Any());
        var selected = new List<string>();
        for (var i = 0; i < 8; i++)
        {
            var segment = provider.GetSegment()!;
            _manager.AddSpawnedSegment(segment.RoadId, segment.SchemeId);
            selected.Add(_data.GetScheme(segment.SchemeId)!.Name);
        }
        // Three ordinary segments come before each reward: draws 0 to 2, then "gift" at 3, draws 4
        // to 6, then "gift" at 7.
        Assert.Equal([3, 7], Enumerable.Range(0, 8).Where(i => selected[i] == "gift"));
    }

    [Theory]
    [InlineData(100, true, true)]
    [InlineData(0, true, false)]
    [InlineData(100, false, false)]
    public void A_second_scheme_needs_its_chance_and_a_restriction(float chance, bool isRestricted, bool comes)
    {
        SegmentRestriction[] restrictions = isRestricted ? [new() { IsOneOfRoadTypes = [A] }] : [];
        // The last two arguments name the sources of the second scheme: "gift" by its id and
        // "alley" through road type B. Neither has to meet the restriction to A, which applies to
        // the first scheme.
        var provider = Provider(new TalvoSegmentSetupManual(100, restrictions, true, chance, [Asset("gift")], [B]));
        // Forty draws make it all but certain that both candidates appear when extensions are
        // allowed.
        var extensions = Enumerable.Range(0, 40).Select(_ => provider.GetSegment()!).Where(segment => segment.HasExtension);
        Assert.Equal(
            comes ? ["alley", "gift"] : [],
            extensions.Select(segment => _data.GetScheme(segment.ExtensionSchemeId)!.Name).Distinct().Order()
        );
    }

    [Fact]
    public void A_data_set_without_schemes_gives_no_segment()
    {
        // The road alone is enough to make a group, but a segment needs a scheme too, so the
        // result is null.
        var data = new TalvoWorldDataSet([], [Road("a1", A)], [new() { roadType = A }]);
        _manager.SetWorldDataSet(data);

        Assert.Null(new TalvoWorldPartFactory(data, _manager).CreateSequence([TestTrack.Any()]).Providers[0].GetSegment());
    }

    [Fact]
    public void A_segment_without_a_chance_does_not_come() =>
        Assert.Null(Provider(new TalvoSegmentSetupManual(0, [], false, 0, [], [])).GetSegment());

    private static SegmentRestriction Without(SegmentRestriction restriction)
    {
        restriction.type = RestrictionType.NotSpawn;
        return restriction;
    }

    private static AssetData Asset(string id) => new() { PrefabID = id };

    /// <summary>
    /// Wraps the setup in a sequence of one and returns its only provider. Providers made here
    /// share the manager, so a difficulty set later still takes effect.
    /// </summary>
    private SegmentProvider Provider(SegmentSetup setup) => new TalvoWorldPartFactory(_data, _manager).CreateSequence([setup]).Providers[0];

    /// <summary>
    /// The name doubles as the prefab id, which lets Asset(name) refer to the scheme in a
    /// restriction. Without a layout given, it is the layout as well, so schemes do not block each
    /// other by accident.
    /// </summary>
    private static LaneObjectScheme Scheme(string name, RoadType type, int difficulty, bool isRewarding = false, string? layout = null) =>
        new(type, [])
        {
            Name = name,
            PrefabId = name,
            Layout = layout ?? name,
            Difficulty = difficulty,
            IsRewarding = isRewarding,
        };

    private static Road Road(string name, RoadType type)
    {
        var road = SceneObject.Template(name).Add<Road>();
        (road.PrefabId, road.Type) = (name, type);
        return road;
    }
}
