/*
 * Counts down in fixed steps to pick random destinations around the rest position, and in each
 * step eases every axis towards the current one, keeping the velocities between steps so that a
 * new destination bends the path.
 */
namespace Korvat.GUIEngine.Helpers;

/// <summary>Makes its object drift smoothly towards random points around its rest position.</summary>
public sealed class GUIWiggler2 : Script
{
    /// <summary>New destinations per second.</summary>
    public float fps = 20;

    /// <summary>The smoothing time in seconds.</summary>
    public float smooth = 1;
    public float amplitude = 2;
    public bool lockZ;
    private Vector3 center;
    private Vector3 destination;
    private Vector3 vel;
    private float time;

    protected override void OnAwake() => center = Transform.Position;

    protected override void OnFixedStep()
    {
        time -= Clock.FixedDelta;
        // The time starts at zero, so the first step already picks a destination. At 20 per
        // second, the next is due 0.05 seconds later.
        if (time <= 0)
        {
            time = 1 / fps;
            // With lockZ the z offset is multiplied by 0, so the destination keeps the center's
            // depth.
            destination = center + CosmeticRandom.InsideSphere() * new Vector3(amplitude, amplitude, lockZ ? 0 : amplitude);
        }
        var position = Transform.Position;
        Transform.Position = new(
            Geometry.SmoothDamp(position.X, destination.X, ref vel.X, smooth, Clock.FixedDelta),
            Geometry.SmoothDamp(position.Y, destination.Y, ref vel.Y, smooth, Clock.FixedDelta),
            Geometry.SmoothDamp(position.Z, destination.Z, ref vel.Z, smooth, Clock.FixedDelta)
        );
    }
}
