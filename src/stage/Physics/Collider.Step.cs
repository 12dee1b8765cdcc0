using System.Numerics;

namespace Stage;

public abstract partial class Collider
{
    /// <summary>A longer movement in one step is treated as a teleport and is not swept.</summary>
    private const float MaxSweepDistance = 10;

    private Vector3? _lastPosition;

    /// <summary>True from the first step after it was activated and its object's scripts have started, until it is deactivated.</summary>
    internal bool IsSimulated { get; private set; }

    /// <summary>The rigid body on its object or an ancestor.</summary>
    internal RigidBody? Body { get; private set; }

    /// <summary>Movement since the last step; zero unless its body is swept.</summary>
    internal Vector3 Motion { get; private set; }

    internal void EnterStep(bool findsBody)
    {
        if (UpdateShape() || findsBody)
            Body = SceneObject.GetInParent<RigidBody>();
        IsSimulated = IsSimulated || HasStarted();
        if (Body is { IsSwept: true })
            Follow(Transform.Position);
    }

    /// <summary>Tests for an overlap now or during the sweep, and returns the fraction of the step at which it began.</summary>
    internal bool Intersects(Collider other, out float fraction)
    {
        fraction = 1;
        var motion = Motion - other.Motion;
        var between = other._bounds.Center - _bounds.Center + motion / 2;
        if (!ConvexPart.IsWithin(between, _bounds.Extents + other._bounds.Extents + Vector3.Abs(motion) / 2))
            return false;
        if (!CollisionMatrix.Collide(SceneObject.Layer, other.SceneObject.Layer))
            return false;

        var intersects = false;
        foreach (ref readonly var part in Parts)
        {
            foreach (ref readonly var otherPart in other.Parts)
            {
                if (motion == default)
                {
                    if (part.Overlaps(otherPart))
                        return true;
                }
                else if (part.OverlapsDuringSweep(otherPart, motion, out var from))
                {
                    intersects = true;
                    fraction = MathF.Min(fraction, from);
                }
            }
        }
        return intersects;
    }

    private void LeaveStep()
    {
        IsSimulated = false;
        _lastPosition = null;
        Motion = default;
    }

    private void Follow(Vector3 position)
    {
        Motion = position - (_lastPosition ?? position);
        if (Motion.Length() > MaxSweepDistance)
            Motion = default;
        _lastPosition = position;
    }

    private bool HasStarted()
    {
        foreach (var component in SceneObject.Components)
        {
            if (component is Script { IsRunning: true, HasStarted: false })
                return false;
        }
        return true;
    }
}
