using System.Numerics;

namespace Stage;

/// <summary>
/// Queries against the enabled colliders at their current poses. Casts return the nearest hit; they ignore colliders that overlap the start
/// and the back faces of meshes.
/// </summary>
public static class Physics
{
    public static bool Raycast(Vector3 from, Vector3 direction, float length, int layers, out CastHit hit)
    {
        hit = BoxCast(from, Vector3.Zero, direction, Quaternion.Identity, length, layers);
        return hit.Collider != null;
    }

    /// <summary>Half extents may be 0.</summary>
    public static CastHit BoxCast(
        Vector3 center,
        Vector3 halfExtents,
        Vector3 direction,
        Quaternion orientation,
        float length,
        int layers = ~0
    )
    {
        var rotation = Matrix4x4.CreateFromQuaternion(orientation);
        var box = new ConvexPart(
            center,
            rotation.X.AsVector3() * halfExtents.X,
            rotation.Y.AsVector3() * halfExtents.Y,
            rotation.Z.AsVector3() * halfExtents.Z,
            0
        );
        var motion = direction == default ? default : Vector3.Normalize(direction) * length;
        var (middle, reach) = (center + motion / 2, box.Extents + Vector3.Abs(motion) / 2);

        CastHit hit = default;
        var nearest = float.PositiveInfinity;
        foreach (var collider in PhysicsWorld.Colliders)
        {
            if (!IsNear(collider, middle, reach, layers) || !collider.TrySweep(box, motion, out var contact) || contact.Fraction >= nearest)
                continue;
            nearest = contact.Fraction;
            hit = new(collider, contact.Point, contact.Normal, contact.Fraction * length);
        }
        return hit;
    }

    /// <summary>Clears the list and fills it with the overlapping colliders.</summary>
    public static void OverlapSphere(Vector3 center, float radius, List<Collider> found, int layers = ~0)
    {
        found.Clear();
        var sphere = new ConvexPart(center, default, default, default, radius);
        foreach (var collider in PhysicsWorld.Colliders)
        {
            if (IsNear(collider, center, sphere.Extents, layers) && collider.Overlaps(sphere))
                found.Add(collider);
        }
    }

    /// <summary>Clears the list and fills it with the 2D colliders under a screen position, nearest first.</summary>
    public static void FindUnder(Camera camera, Vector2 pixel, List<BoxCollider2D> found, int layers = ~0)
    {
        found.Clear();
        RenderWorld.Order.Refresh();
        foreach (var area in PhysicsWorld.Colliders2D)
        {
            if (!IsOn(area, layers) || !area.IsUnder(camera, pixel))
                continue;
            var index = found.Count;
            while (index > 0 && area.IsInFrontOf(found[index - 1]))
                index--;
            found.Insert(index, area);
        }
    }

    private static bool IsOn(Component component, int layers) => (layers & (1 << component.SceneObject.Layer)) != 0;

    private static bool IsNear(Collider collider, Vector3 center, Vector3 extents, int layers)
    {
        if (!IsOn(collider, layers))
            return false;
        var bounds = collider.Bounds;
        return ConvexPart.IsWithin(bounds.Center - center, bounds.Extents + extents);
    }
}
