/*
 * Checks the tree of road ids that records which road follows which. Every test starts from the
 * tree built in the constructor, where a parent has to be added before its children, and then
 * queries or prunes it. Results come as ids, and their order matters except where a test sorts
 * them.
 */
using Talvo.Track;

namespace Talvo.Tests.Track;

/// <summary>The fixture: road 7, then junction 8 with branches 10, 11 and 12, which continue with roads 20, 21 and 22.</summary>
public sealed class WorldHierarchyTests : StageTest
{
    private readonly WorldHierarchy _roads = new();

    private uint[] Leaves => [.. _roads.GetLeaves().Order()];

    public WorldHierarchyTests()
    {
        _roads.Reset(7, default);
        _roads.AddNode(8, 7, new(WorldPartSequence.Loop, 2));
        _roads.AddNodes([10, 11, 12], 8, default);
        for (var branch = 10u; branch <= 12; branch++)
            _roads.AddNode(branch + 10, branch, default);
    }

    [Fact]
    public void The_track_grows_at_its_leaves()
    {
        Assert.Equal([20u, 21, 22], Leaves);
        // Adding no children still marks 21 as continued, so it stops being a leaf although
        // nothing follows it.
        _roads.AddNodes([], 21, default);
        Assert.Equal([20u, 22], Leaves);
        Assert.Equal(new SegmentPosition(WorldPartSequence.Loop, 2), _roads.GetPosition(8));
    }

    [Fact]
    public void Roads_between_two_places_count_up_to_the_earlier_one()
    {
        // The walk goes from 21 up to the root, leaving out 21 and including the root. Asked from
        // 7 down to 21 it finds no way and gives null, whereas equal ends give an empty list.
        Assert.Equal([11u, 8, 7], _roads.GetRoadsBetweenRootAnd(21)!);
        Assert.Equal([11u, 8, 7], _roads.GetParents(21));
        Assert.Empty(_roads.GetRoadsBetween(7, 7)!);
        Assert.Null(_roads.GetRoadsBetween(7, 21));
        // The distance counts steps upwards, 21 to 11 to 8 to 7 being 3; -1 means that the second
        // road is no ancestor or the first is unknown.
        Assert.Equal(
            (3, 1, -1, -1),
            (_roads.LeafDistanceFromRoot(21), _roads.LeafDistance(21, 11), _roads.LeafDistance(21, 10), _roads.LeafDistance(99, 7))
        );
    }

    [Fact]
    public void Untaken_branches_are_removed_leaves_first()
    {
        Assert.Equal([20u, 10, 22, 12], _roads.RemoveSiblings(11));
        Assert.Equal([21u], _roads.GetLeaves());
        Assert.Empty(_roads.RemoveSiblings(7));
    }

    [Fact]
    public void A_later_road_can_become_the_first()
    {
        // Road 11 and what follows it stay, and the rest goes: first the other branches, each leaf
        // before its parent, then the old ancestors 8 and 7.
        Assert.Equal([20u, 10, 22, 12, 8, 7], _roads.RemoveSubTree(11));
        Assert.Equal([11u, 21], _roads.GetAllNodes().Order().ToArray());
        Assert.Equal([11u], _roads.GetRoadsBetweenRootAnd(21)!);
        Assert.Empty(_roads.GetParents(11));
    }

    [Fact]
    public void Invalid_roads_are_logged_and_ignored()
    {
        // Road 20 already exists and parent 99 does not; 22 must remain a leaf after the first
        // refusal.
        _roads.AddNode(20, 22, default);
        _roads.AddNode(30, 99, default);
        Assert.Collection(
            TakeErrors(),
            error => Assert.Contains("Road with instanceId exists!", error),
            error => Assert.Contains("Parent road not exists!", error)
        );
        Assert.Equal([20u, 21, 22], Leaves);
    }
}
