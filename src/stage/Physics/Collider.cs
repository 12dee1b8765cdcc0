using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A volume for trigger callbacks and physics queries. There is no collision response.</summary>
public abstract partial class Collider : Component
{
    private readonly List<ConvexPart> _parts = [];
    private Bounds _bounds;
    private int _shapeVersion;
    private bool _isShapeValid;

    /// <summary>The world-space bounds for the current pose.</summary>
    public Bounds Bounds
    {
        get
        {
            UpdateShape();
            return _bounds;
        }
    }

    internal ReadOnlySpan<ConvexPart> Parts
    {
        get
        {
            UpdateShape();
            return CollectionsMarshal.AsSpan(_parts);
        }
    }

    /// <summary>A point inside the collider is returned unchanged.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        var closest = point;
        var shortest = float.PositiveInfinity;
        foreach (ref readonly var part in Parts)
        {
            var candidate = part.ClosestPoint(point);
            var distance = Vector3.DistanceSquared(candidate, point);
            if (distance < shortest)
                (closest, shortest) = (candidate, distance);
        }
        return closest;
    }

    internal bool Overlaps(in ConvexPart other)
    {
        foreach (ref readonly var part in Parts)
        {
            if (other.Overlaps(part))
                return true;
        }
        return false;
    }

    /// <summary>Finds the first contact of a swept box with this collider. A box that overlaps it at the start does not hit.</summary>
    internal bool TrySweep(in ConvexPart box, Vector3 motion, out Contact first)
    {
        first = new(float.PositiveInfinity, default, default);
        foreach (ref readonly var part in Parts)
        {
            if (box.Sweep(part, default, motion, out var contact) && contact.Fraction < first.Fraction)
                first = contact;
        }
        return first.Fraction is > 0 and <= 1;
    }

    internal override void OnActivated() => PhysicsWorld.Add(this);

    internal override void OnDeactivated()
    {
        PhysicsWorld.Remove(this);
        LeaveStep();
    }

    /// <summary>Sets a shape property and invalidates the cached world shape.</summary>
    private protected void Reshape<T>(ref T field, T value)
    {
        field = value;
        _isShapeValid = false;
    }

    private protected abstract void Build(in Matrix4x4 toWorld, List<ConvexPart> parts);

    /// <summary>Updates the cached world shape; returns false if it was up to date.</summary>
    private bool UpdateShape()
    {
        var transform = Transform;
        if (_isShapeValid && _shapeVersion == transform.Version)
            return false;
        (_isShapeValid, _shapeVersion) = (true, transform.Version);
        _parts.Clear();
        Build(transform.LocalToWorld, _parts);
        Measure();
        return true;
    }

    private void Measure()
    {
        var low = new Vector3(float.PositiveInfinity);
        var high = -low;
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(_parts))
        {
            low = Vector3.Min(low, part.Center - part.Extents);
            high = Vector3.Max(high, part.Center + part.Extents);
        }
        _bounds = _parts.Count == 0 ? new(Transform.Position, default) : new((low + high) / 2, (high - low) / 2);
    }
}
