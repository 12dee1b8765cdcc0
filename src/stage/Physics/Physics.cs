using System.Numerics;

namespace Stage;

/// <summary>
/// Queries against the enabled colliders at their current poses. Casts return the nearest hit; they ignore colliders that overlap the start
/// and the back faces of meshes.
/// </summary>
public static class Physics
{
    public static bool RayCast(Vector3 from, Vector3 direction, float length, int layers, out CastHit hit)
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
        var turn = Matrix4x4.CreateFromQuaternion(orientation);
        var box = new ConvexPart(
            center,
            turn.X.AsVector3() * halfExtents.X,
            turn.Y.AsVector3() * halfExtents.Y,
            turn.Z.AsVector3() * halfExtents.Z,
            0
        );
        var way = direction == default ? default : Vector3.Normalize(direction) * length;
        var (middle, reach) = (center + way / 2, box.Extents + Vector3.Abs(way) / 2);

        CastHit hit = default;
        var nearest = float.PositiveInfinity;
        foreach (var collider in PhysicsWorld.Colliders)
        {
            if (!IsNear(collider, middle, reach, layers) || !collider.Stops(box, way, out var contact) || contact.Fraction >= nearest)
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
        DrawWorld.Order.Renew();
        foreach (var area in PhysicsWorld.FlatColliders)
        {
            if (!IsOn(area, layers) || !area.IsUnder(camera, pixel))
                continue;
            var place = found.Count;
            while (place > 0 && area.IsInFrontOf(found[place - 1]))
                place--;
            found.Insert(place, area);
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
