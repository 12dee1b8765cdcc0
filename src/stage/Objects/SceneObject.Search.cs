using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Searches never return destroyed objects. The object itself is always searched, even if inactive; its descendants or ancestors only while
/// active, unless "includeInactive" is set.
/// </summary>
public sealed partial class SceneObject
{
    /// <summary>Returns the first component of the given class or interface, or null.</summary>
    public T? Get<T>()
        where T : class
    {
        if (IsGone)
            return null;
        foreach (var component in CollectionsMarshal.AsSpan(_components))
        {
            if (component is T found && !component.IsGone)
                return found;
        }
        return null;
    }

    /// <summary>Searches this object, then its descendants depth first.</summary>
    public T? GetBelow<T>(bool includeInactive = false)
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.ChildList)
        {
            if ((includeInactive || child.SceneObject.IsActive) && child.SceneObject.GetBelow<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Clears the list and fills it from this object and its descendants, depth first.</summary>
    public void GetAllBelow<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        found.Clear();
        AddAllBelow(found, includeInactive);
    }

    /// <summary>Searches this object, then its ancestors.</summary>
    public T? GetAbove<T>(bool includeInactive = false)
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        for (var above = Transform.Parent; above != null; above = above.Parent)
        {
            if ((includeInactive || above.SceneObject.IsActiveInTree) && above.SceneObject.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Searches this object and its descendants by name, depth first.</summary>
    public SceneObject? FindBelow(string name, bool includeInactive = false)
    {
        if (IsGone)
            return null;
        if (Name == name)
            return this;
        foreach (var child in Transform.ChildList)
        {
            if ((includeInactive || child.SceneObject.IsActive) && child.SceneObject.FindBelow(name, includeInactive) is { } found)
                return found;
        }
        return null;
    }

    internal void AddAllBelow<T>(List<T> found, bool includeInactive)
        where T : class
    {
        if (IsGone)
            return;
        foreach (var component in CollectionsMarshal.AsSpan(_components))
        {
            if (component is T match && !component.IsGone)
                found.Add(match);
        }
        foreach (var child in Transform.ChildList)
        {
            if (includeInactive || child.SceneObject.IsActive)
                child.SceneObject.AddAllBelow(found, includeInactive);
        }
    }
}
