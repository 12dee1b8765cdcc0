/*
 * Checks that a runner who folds over the low barrier does not pass through its panel. Both tests
 * go through the sampled frames of the JumpOver clip and take joint positions in root space, where
 * the panel is a fixed box. Arms and legs are treated as straight lines between two joints, while
 * face and tie are each represented by a single point.
 */
using System.Numerics;
using Talvo.Art.Figures.Agents;
using Talvo.Content.Agents.Clips;
using static Talvo.Art.Figures.Agents.AgentJoint;

namespace Talvo.Content.Tests.Agents;

public class DeathClipTests
{
    /// <summary>The two corners of the low barrier's panel, 0.6 m ahead of the runner.</summary>
    private static readonly (Vector3 Low, Vector3 High) Panel = (new(-0.62f, 0.16f, 0.51f), new(0.62f, 0.68f, 0.62f));

    [Fact]
    public void No_limb_passes_through_the_low_barrier_that_the_runner_folds_over()
    {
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
                // Tests points along the limb, a tenth of its length apart, because both joints
                // can be outside the panel while the line between them crosses it.
                var point = Vector3.Lerp(frame.InRootSpace(from).Position, frame.InRootSpace(to).Position, along);
                // Clamping leaves a point unchanged only if it is inside the box on all three
                // axes. (0, 0.4, 0.55) stays as it is and fails; (0, 0.4, 0.3) is moved to Z =
                // 0.51 and therefore passes.
                Assert.False(
                    point == Vector3.Clamp(point, Panel.Low, Panel.High),
                    $"The limb from {from} to {to} is in the panel at {point}."
                );
            }
    }

    [Fact]
    public void Face_and_tie_of_a_runner_who_folds_over_the_low_barrier_hang_behind_it()
    {
        (AgentJoint, Vector3)[] tips = [(Head, new(0, 0.17f, 0.17f)), (Tie4, new(0, 0, -AgentSkeleton.TieLength))];
        foreach (var frame in DeathClips.JumpOver.Sample())
        foreach (var (joint, offset) in tips)
        {
            var (position, rotation) = frame.InRootSpace(joint);
            // The offset is given in the joint's own axes, so it is rotated with the joint before
            // it is added.
            var point = position + Vector3.Transform(offset, rotation);
            // A tip below the panel's top edge must have passed its far side: at a height of 0.5,
            // Z = 0.7 passes and Z = 0.6 fails. Above 0.68 it may be anywhere.
            Assert.False(point.Y < Panel.High.Y && point.Z < Panel.High.Z, $"{joint} comes through the panel at {point}.");
        }
    }
}
