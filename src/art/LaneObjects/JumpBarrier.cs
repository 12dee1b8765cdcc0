/*
 * Joins two footed posts, a lamp on each and a sign board into one mesh that stands on the ground.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Obstacle to jump over: an orange sign on two feet, with warning lamps.</summary>
public static class JumpBarrier
{
    public static MeshBuilder Build()
    {
        var barrier = new MeshBuilder();
        var lamp = WarningLamp.Build(0.085f, LaneObjectAtlas.JumpLamp);
        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
        {
            barrier.AddBeveledBox(new(x - 0.06f, 0, -0.06f), new(x + 0.06f, 0.80f, 0.10f), 0.025f, LaneObjectColors.Steel, 0.2f);
            barrier.AddBeveledBox(new(x - 0.09f, 0, -0.22f), new(x + 0.09f, 0.09f, 0.26f), 0.03f, LaneObjectColors.Steel, 0.2f);
            // The post reaches from z = -0.06 to 0.10, so 0.02 centres the lamp on it.
            barrier.Add(lamp, Pose.At(x, 0.80f, 0.02f));
        }
        // The board stands 0.02 before the posts and hides them, and it leaves a border of 0.05
        // around the sign.
        barrier.AddBeveledBox(new(-0.62f, 0.16f, -0.08f), new(0.62f, 0.675f, 0.02f), 0.02f, LaneObjectColors.SignBack, 0.1f);
        barrier.AddSign(new(-0.57f, 0.21f), new(0.57f, 0.625f), -0.09f, LaneObjectAtlas.JumpSign);
        return barrier;
    }
}
