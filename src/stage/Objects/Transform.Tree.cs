using System.Numerics;

namespace Stage;

public partial class Transform
{
    private readonly List<Transform> _children = [];

    public Transform? Parent { get; private set; }

    /// <summary>In order of creation. Walking from last to first is safe while they are destroyed or moved away.</summary>
    public IReadOnlyList<Transform> Children => _children;
    public int SiblingIndex
    {
        get => Parent != null ? Parent._children.IndexOf(this) : Math.Max(0, SceneObject.RootScene?.RootList.IndexOf(SceneObject) ?? 0);
        set
        {
            if (IsGone)
                return;
            TreeVersion++;
            if (Parent != null)
                Move(Parent._children, this, value);
            else if (SceneObject.RootScene is { } scene)
                Move(scene.RootList, SceneObject, value);
        }
    }

    internal List<Transform> ChildList => _children;

    /// <summary>Grows whenever something takes another place in the tree.</summary>
    internal static int TreeVersion { get; private set; }

    /// <summary>Its turn among all that is shown, from the first root down, as it was last counted.</summary>
    internal int TreeIndex { get; set; }

    /// <summary>A direct child.</summary>
    public Transform? GetChild(string name)
    {
        if (IsGone)
            return null;
        foreach (var child in _children)
        {
            if (!child.IsGone && child.Name == name)
                return child;
        }
        return null;
    }

    /// <summary>Makes it the last child of another transform, or without one the last root of its scene.</summary>
    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        if (IsGone || parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new ArgumentException($"{SceneObject.Path} cannot stand below {parent!.SceneObject.Path}, which is a part of it.");
        }
        if (keepWorldPose)
            MoveTo(parent);
        else
            Link(parent);
        if (parent is { IsGone: true })
            Destruction.AtEndOfFrame(SceneObject);
        else
            Activation.Refresh(SceneObject);
    }

    /// <summary>Takes a destroyed object out of the tree. It keeps its last pose.</summary>
    internal void Leave()
    {
        Settle();
        Parent?._children.Remove(this);
        SceneObject.RootScene?.RootList.Remove(SceneObject);
    }

    /// <summary>Below a parent of scale 0 the scale cannot be kept; the local one stays then.</summary>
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
        TreeVersion++;
        Parent = parent;
        SceneObject.RootScene = null;
        if (parent != null)
            parent._children.Add(this);
        else
            scene?.Add(SceneObject);
        MarkMoved();
    }

    private static void Move<T>(List<T> siblings, T one, int index)
    {
        siblings.Remove(one);
        siblings.Insert(Math.Clamp(index, 0, siblings.Count), one);
    }
}
