using System.Numerics;
using Talvo.Art.Figures.Agents;
using Talvo.Content.Agents.Clips;
using static Talvo.Art.Figures.Agents.AgentJoint;

namespace Talvo.Content.Tests.Agents;

public class DeathClipTests
{
    [Fact]
    public void No_limb_passes_through_the_low_barrier_that_the_runner_folds_over()
    {
        // The barrier's panel, 0.6 m ahead of the runner.
        var (low, high) = (new Vector3(-0.62f, 0.16f, 0.51f), new Vector3(0.62f, 0.68f, 0.62f));
        (AgentJoint, AgentJoint)[] limbs =
        [
            (LeftArm, LeftForearm),
            (LeftForearm, LeftHand),
            (RightArm, RightForearm),
            (RightForearm, RightHand),
            (LeftThigh, LeftShin),
            (LeftShin, LeftFoot),
            (RightThigh, RightShin),
            (RightShin, RightFoot),
        ];
        foreach (var frame in DeathClips.JumpOver.Sample())
        foreach (var (from, to) in limbs)
            for (var along = 0f; along <= 1; along += 0.1f)
            {
                var point = Vector3.Lerp(frame.InRootSpace(from).Position, frame.InRootSpace(to).Position, along);
                Assert.False(point == Vector3.Clamp(point, low, high), $"The limb from {from} to {to} is in the panel at {point}.");
            }
    }
}
