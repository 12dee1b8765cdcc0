using System.Numerics;

namespace Stage;

public partial class Transform
{
    private readonly List<Transform> _children = [];

    public Transform? Parent { get; private set; }

    /// <summary>In sibling order. Iterate backwards when destroying or reparenting children.</summary>
    public IReadOnlyList<Transform> Children => _children;
    public int SiblingIndex
    {
        get => Parent != null ? Parent._children.IndexOf(this) : Math.Max(0, SceneObject.RootScene?.RootList.IndexOf(SceneObject) ?? 0);
        set
        {
            if (IsDestroyed)
                return;
            HierarchyVersion++;
            if (Parent != null)
                Move(Parent._children, this, value);
            else if (SceneObject.RootScene is { } scene)
                Move(scene.RootList, SceneObject, value);
        }
    }

    /// <summary>Incremented whenever an object is attached anywhere below this transform.</summary>
    public int DescendantsAdded { get; private set; }

    internal List<Transform> ChildList => _children;

    /// <summary>Incremented on every reparenting or reordering.</summary>
    internal static int HierarchyVersion { get; private set; }

    /// <summary>Depth-first index among all active objects, as last assigned by <see cref="HierarchyOrder"/>.</summary>
    internal int HierarchyIndex { get; set; }

    /// <summary>Returns the direct child with that name, or null.</summary>
    public Transform? GetChild(string name)
    {
        if (IsDestroyed)
            return null;
        foreach (var child in _children)
        {
            if (!child.IsDestroyed && child.Name == name)
                return child;
        }
        return null;
    }

    /// <summary>Makes this the last child of the parent or, for null, the last root of its scene.</summary>
    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        if (IsDestroyed || parent == Parent)
            return;
        for (var ancestor = parent; ancestor != null; ancestor = ancestor.Parent)
        {
            if (ancestor == this)
                throw new ArgumentException($"{SceneObject.Path} cannot become a child of its own descendant {parent!.SceneObject.Path}.");
        }
        if (keepWorldPose)
            MoveTo(parent);
        else
            Link(parent);
        if (parent is { IsDestroyed: true })
            Destruction.AtEndOfFrame(SceneObject);
        else
            Activation.Refresh(SceneObject);
    }

    /// <summary>Makes this a child of the parent, at the parent's position and rotation.</summary>
    public void AttachTo(Transform parent)
    {
        SetParent(parent, keepWorldPose: false);
        (LocalPosition, LocalRotation) = (default, System.Numerics.Quaternion.Identity);
    }

    /// <summary>Removes a destroyed object from the hierarchy. It keeps its last world pose.</summary>
    internal void RemoveFromHierarchy()
    {
        UpdateWorldPose();
        Parent?._children.Remove(this);
        SceneObject.RootScene?.RootList.Remove(SceneObject);
    }

    /// <summary>Reparents and preserves the world pose. Under a parent with zero scale, the local scale is preserved instead.</summary>
    private void MoveTo(Transform? parent)
    {
        var (position, rotation, scale, localScale) = (Position, Rotation, WorldScale, LocalScale);
        Link(parent);
        SetPose(position, rotation);
        LocalScale = Vector3.One;
        LocalScale = Divide(scale, WorldScale, localScale);
    }

    private void Link(Transform? parent)
    {
        var scene = SceneObject.Scene;
        Parent?._children.Remove(this);
        SceneObject.RootScene?.RootList.Remove(SceneObject);
        HierarchyVersion++;
        Parent = parent;
        SceneObject.RootScene = null;
        if (parent != null)
            parent._children.Add(this);
        else
            scene?.Add(SceneObject);
        for (var ancestor = parent; ancestor != null; ancestor = ancestor.Parent)
            ancestor.DescendantsAdded++;
        SceneObject.RefreshCulling();
        MarkDirty();
    }

    private static void Move<T>(List<T> siblings, T one, int index)
    {
        siblings.Remove(one);
        siblings.Insert(Math.Clamp(index, 0, siblings.Count), one);
    }
}
