using System.Runtime.InteropServices;

namespace Stage;

/// <content>
/// Searches never return destroyed objects. The object itself is always searched, even if inactive; its descendants or ancestors only while
/// active, unless "includeInactive" is set.
/// </content>
public sealed partial class SceneObject
{
    /// <summary>Returns the first component of the given class or interface, or null.</summary>
    public T? Get<T>()
        where T : class
    {
        if (IsDestroyed)
            return null;
        foreach (var component in CollectionsMarshal.AsSpan(_components))
        {
            if (component is T found && !component.IsDestroyed)
                return found;
        }
        return null;
    }

    /// <summary>Searches this object, then its descendants depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.ChildList)
        {
            if ((includeInactive || child.SceneObject.IsActive) && child.SceneObject.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Clears the list and fills it from this object and its descendants, depth first.</summary>
    public void GetAllInChildren<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        found.Clear();
        AddAllInChildren(found, includeInactive);
    }

    /// <summary>Searches this object, then its ancestors.</summary>
    public T? GetInParent<T>(bool includeInactive = false)
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        for (var ancestor = Transform.Parent; ancestor != null; ancestor = ancestor.Parent)
        {
            if ((includeInactive || ancestor.SceneObject.IsActiveInHierarchy) && ancestor.SceneObject.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Searches this object and its descendants by name, depth first.</summary>
    public SceneObject? FindInChildren(string name, bool includeInactive = false)
    {
        if (IsDestroyed)
            return null;
        if (Name == name)
            return this;
        foreach (var child in Transform.ChildList)
        {
            if ((includeInactive || child.SceneObject.IsActive) && child.SceneObject.FindInChildren(name, includeInactive) is { } found)
                return found;
        }
        return null;
    }

    internal void AddAllInChildren<T>(List<T> found, bool includeInactive)
        where T : class
    {
        if (IsDestroyed)
            return;
        foreach (var component in CollectionsMarshal.AsSpan(_components))
        {
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        }
        foreach (var child in Transform.ChildList)
        {
            if (includeInactive || child.SceneObject.IsActive)
                child.SceneObject.AddAllInChildren(found, includeInactive);
        }
    }
}
