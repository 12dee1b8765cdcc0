using System.Numerics;

namespace Stage;

/// <summary>A rectangle in the transform's xy plane, for pointer hit tests.</summary>
public sealed class BoxCollider2D : Component
{
    public Vector2 Size
    {
        get => FilledRect?.Size ?? field;
        set;
    } = Vector2.One;

    /// <summary>Centre of the rectangle in local space.</summary>
    public Vector2 Offset
    {
        get => FilledRect?.Center ?? field;
        set;
    }

    /// <summary>
    /// Takes <see cref="Size"/> and <see cref="Offset"/> from the object's <see cref="RectTransform"/>, whenever that changes.
    /// </summary>
    public bool FillsRect { get; set; }

    /// <summary>Centre of the rectangle in the world.</summary>
    public Vector3 Center => Transform.ToWorldPoint(new(Offset, 0));

    private Rect? FilledRect => FillsRect ? (Transform as RectTransform)?.Rect : null;

    /// <summary>Returns true if a world position, projected onto the rectangle's plane, lies inside the rectangle.</summary>
    public bool Contains(Vector3 position)
    {
        var point = Transform.ToLocalPoint(position);
        var margin = Size / 2 - Vector2.Abs(new Vector2(point.X, point.Y) - Offset);
        return margin is { X: >= 0, Y: >= 0 };
    }

    internal override void OnActivated()
    {
        PhysicsWorld.Colliders2D.Add(this);
        RenderWorld.Order.MarkChanged();
    }

    internal override void OnDeactivated() => PhysicsWorld.Colliders2D.Remove(this);

    internal bool IsUnder(Camera camera, Vector2 pixel)
    {
        var depth = Vector3.Dot(Transform.Position - camera.Transform.Position, camera.Transform.Forward);
        if (depth < 0 || Transform.WorldScale is { X: 0 } or { Y: 0 })
            return false;
        return Contains(camera.ScreenToWorld(new(pixel, depth)));
    }

    /// <summary>True if it is nearer or, at the same depth, later in the hierarchy.</summary>
    internal bool IsInFrontOf(BoxCollider2D other)
    {
        var (depth, otherDepth) = (Transform.Position.Z, other.Transform.Position.Z);
        return depth < otherDepth || (depth == otherDepth && Transform.HierarchyIndex > other.Transform.HierarchyIndex);
    }
}
