/*
 * Builds one animator controller, used by all the cars, with two layers: the first switches
 * between driving and the two leans, the second keeps the wheels turning. The steering clips start
 * as a baked driver motion whose paths are moved below the chassis, and then gain tracks for the
 * chassis itself. Tracks find their objects by path, so the car's hierarchy must use the names
 * declared here.
 */
using Talvo.Content.Agents.Animators;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Agents.Posing;

namespace Talvo.Content.Gear.Cars;

/// <summary>Builds the car's animator controller: car and driver lean on lane changes, and the wheels spin.</summary>
internal static class CarAnimator
{
    public const string Chassis = "Chassis";
    public const string Driver = "Driver";
    public const string FrontAxle = "FrontAxle";
    public const string RearAxle = "RearAxle";

    /// <summary>
    /// A lean starts when the Action trigger is set while Control_ID holds one of these two values.
    /// </summary>
    private const int SwipeLeft = 301;
    private const int SwipeRight = 302;

    /// <summary>Slower than the true wheel speed, which would strobe and appear to stand still or spin backwards.</summary>
    private const float TurnSeconds = 0.23f;

    public static AnimatorController Make()
    {
        var controller = new AnimatorController { Name = "Car" };
        controller.Parameters.AddRange([new("Action", ParameterKind.Trigger), new("Control_ID", ParameterKind.Int)]);
        var steering = new AnimatorLayer();
        var drive = steering.State(RideClips.CarDrive.Name, Drive());
        var (left, right) = (
            steering.State(RideClips.CarLeft.Name, Steer(RideClips.CarLeft, -1)),
            steering.State(RideClips.CarRight.Name, Steer(RideClips.CarRight, 1))
        );
        // The leans are sources as well as targets, so a second swipe in mid-lean starts the next
        // lean without a return to drive first.
        foreach (var state in (AnimatorState[])[drive, left, right])
            state
                .To(left, 0.08f, new("Action", Comparison.Set), new("Control_ID", Comparison.Equal, SwipeLeft))
                .To(right, 0.08f, new("Action", Comparison.Set), new("Control_ID", Comparison.Equal, SwipeRight));
        left.Then(drive, 0.12f);
        right.Then(drive, 0.12f);
        controller.Layers.Add(steering);

        // The spin has its own layer so that a change of steering state does not interrupt it.
        var wheels = new AnimatorLayer();
        wheels.State("Roll", Roll());
        controller.Layers.Add(wheels);
        return controller;
    }

    /// <summary>A slight suspension bounce.</summary>
    private static AnimationClip Drive()
    {
        var clip = WithDriver(RideClips.CarDrive);
        var still = Curve.Linear((0, 0));
        clip.Tracks.Add(
            ClipTrack.Position(
                Chassis,
                still,
                Curve.Cycle((0, 0), (0.13f, 0.012f), (0.31f, -0.004f), (0.52f, 0.010f), (clip.Length, 0)),
                still
            )
        );
        clip.Tracks.Add(ClipTrack.Rotation(Chassis, Curve.Cycle((0, 0), (0.2f, 0.5f), (0.6f, -0.4f), (clip.Length, 0)), still, still));
        return clip;
    }

    /// <summary>
    /// The side, -1 or 1, mirrors the swing. For -1 the second curve goes to -12 degrees at 0.12 s,
    /// overshoots to 3 at 0.26 s and ends at 0, where the drive clip begins.
    /// </summary>
    private static AnimationClip Steer(Motion motion, int side)
    {
        var clip = WithDriver(motion);
        clip.Tracks.Add(
            ClipTrack.Rotation(
                Chassis,
                Curve.Linear((0, 0)),
                Curve.Smooth((0, 0), (0.12f, 12 * side), (0.26f, -3 * side), (clip.Length, 0)),
                Curve.Smooth((0, 0), (0.10f, 6 * side), (0.27f, -2.5f * side), (clip.Length, 0))
            )
        );
        return clip;
    }

    /// <summary>Bakes a motion for the driver's skeleton below the chassis.</summary>
    public static AnimationClip WithDriver(Motion motion)
    {
        // The driver's body hangs below the chassis object, so each baked path needs that prefix.
        // Tracks added afterwards must contain it themselves.
        var clip = ClipBaker.Bake(motion);
        foreach (var track in clip.Tracks)
            track.Path = $"{Chassis}/{track.Path}";
        return clip;
    }

    /// <summary>
    /// One linear turn from 0 to 360 degrees ends in the pose it started from, so the loop has no
    /// visible seam.
    /// </summary>
    private static AnimationClip Roll()
    {
        var clip = new AnimationClip
        {
            Name = "Roll",
            Length = TurnSeconds,
            Loops = true,
        };
        var still = Curve.Linear((0, 0));
        foreach (var axle in (ReadOnlySpan<string>)[FrontAxle, RearAxle])
            clip.Tracks.Add(ClipTrack.Rotation($"{Chassis}/{axle}", Curve.Linear((0, 0), (TurnSeconds, 360)), still, still));
        return clip;
    }
}
