using System.Numerics;

namespace Stage;

public abstract partial class Collider
{
    /// <summary>A longer movement in one step is treated as a teleport and is not swept.</summary>
    private const float LongestWay = 10;

    private Vector3? _lastPosition;

    /// <summary>True from the first step after it was activated and its object's scripts have started, until it is deactivated.</summary>
    internal bool TakesPart { get; private set; }

    /// <summary>The rigid body on its object or an ancestor.</summary>
    internal RigidBody? Body { get; private set; }

    /// <summary>Movement since the last step; zero unless its body is swept.</summary>
    internal Vector3 Way { get; private set; }

    internal void EnterStep(bool findsBody)
    {
        if (Place() || findsBody)
            Body = SceneObject.GetAbove<RigidBody>();
        TakesPart = TakesPart || HasStarted();
        if (Body is { IsSwept: true })
            Follow(Transform.Position);
    }

    /// <summary>Tests for an overlap now or during the sweep, and returns the fraction of the step at which it began.</summary>
    internal bool Meets(Collider other, out float fraction)
    {
        fraction = 1;
        var way = Way - other.Way;
        var between = other._bounds.Center - _bounds.Center + way / 2;
        if (!ConvexPart.IsWithin(between, _bounds.Extents + other._bounds.Extents + Vector3.Abs(way) / 2))
            return false;
        if (!LayerContacts.Meet(SceneObject.Layer, other.SceneObject.Layer))
            return false;

        var meets = false;
        foreach (ref readonly var part in Parts)
        {
            foreach (ref readonly var otherPart in other.Parts)
            {
                if (way == default)
                {
                    if (part.Overlaps(otherPart))
                        return true;
                }
                else if (part.Passes(otherPart, way, out var from))
                {
                    meets = true;
                    fraction = MathF.Min(fraction, from);
                }
            }
        }
        return meets;
    }

    private void LeaveStep()
    {
        TakesPart = false;
        _lastPosition = null;
        Way = default;
    }

    private void Follow(Vector3 position)
    {
        Way = position - (_lastPosition ?? position);
        if (Way.Length() > LongestWay)
            Way = default;
        _lastPosition = position;
    }

    private bool HasStarted()
    {
        foreach (var component in SceneObject.Components)
        {
            if (component is Script { TakesPart: true, HasStarted: false })
                return false;
        }
        return true;
    }
}
