/*
 * Breaks a cargo stack and checks the number of shards, their size and that they come from both
 * its bottom and its top.
 */
using System.Numerics;
using Talvo.Art.LaneObjects;

namespace Talvo.Art.Tests;

public class ShardsTests
{
    [Fact]
    public void An_obstacle_breaks_into_small_pieces_from_all_over_its_height()
    {
        // The list keeps one set of shards, so all assertions examine the same break.
        var shards = Shards.Break(CargoStack.Build()).ToList();

        Assert.InRange(shards.Count, 10, 14);
        // Vertices are measured from the shard's own origin, so no shard is larger than 0.5 along
        // any axis.
        Assert.All(
            shards.SelectMany(shard => shard.Shape.Vertices),
            vertex => Assert.True(Vector3.Abs(vertex.Position) is { X: <= 0.25f, Y: <= 0.25f, Z: <= 0.25f })
        );
        Assert.True(shards.Min(shard => shard.Center.Y) < 0.5f && shards.Max(shard => shard.Center.Y) > 1.5f);
    }
}
