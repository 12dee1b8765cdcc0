using System.Numerics;

namespace Stage;

public abstract partial class Collider
{
    /// <summary>More than this in one step is no way but a jump to another place.</summary>
    private const float LongestWay = 10;

    private Vector3? _lastPosition;

    /// <summary>From the first step after it was shown and the scripts on its object have started, until it is hidden.</summary>
    internal bool TakesPart { get; private set; }

    /// <summary>The body that it belongs to, on its object or above.</summary>
    internal RigidBody? Body { get; private set; }

    /// <summary>How far it came since the last step, if its body wants to know.</summary>
    internal Vector3 Way { get; private set; }

    internal void EnterStep(bool findsBody)
    {
        if (Place() || findsBody)
            Body = SceneObject.GetAbove<RigidBody>();
        TakesPart = TakesPart || HasStarted();
        if (Body is { IsSwept: true })
            Follow(Transform.Position);
    }

    /// <summary>Whether it overlaps the other one, or did so on its way, and from which fraction of the step on.</summary>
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
