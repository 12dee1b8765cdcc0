using System.Numerics;
using Talvo.Content.Building;
using Talvo.Content.Environments;

namespace Talvo.Content.Tests;

public sealed class LaneObjectTests : StageTest
{
    /// <summary>Distance from a lane's centre to a 1 m wide runner in the next lane.</summary>
    private const float HalfWidth = 0.9f;

    /// <summary>A jump clears 1 m, a slide passes below 1.1 m, and a standing runner is 1.6 m high.</summary>
    [Theory]
    [InlineData("LO_JumpBarrier", true, false)]
    [InlineData("LO_FruitCrates", true, false)]
    [InlineData("LO_SlideGate", false, true)]
    [InlineData("LO_HalfGate", true, true)]
    [InlineData("LO_CargoStack", false, false)]
    public void An_obstacle_is_passed_by_the_moves_that_it_shows_and_by_no_others(string name, bool isJumpedOver, bool isSlidUnder)
    {
        var obstacle = Objects.Instantiate(MakeAll()[name]).Get<BoxCollider>()!.Bounds;
        var (low, high) = (obstacle.Center - obstacle.Extents, obstacle.Center + obstacle.Extents);

        Assert.Equal(isJumpedOver, high.Y < 1.2f);
        Assert.Equal(isSlidUnder, low.Y > 0.65f);
        Assert.True(low.Y < 1.6f, "The runner passes under it without sliding.");
        Assert.True(Vector3.Max(-low, high).X < HalfWidth, "It reaches into the next lane.");
    }

    private static LaneObjects MakeAll()
    {
        var making = new ContentBuilder().Of<LaneObjects>();
        while (!making.IsCompleted)
            Run();
        return making.Result;
    }
}
