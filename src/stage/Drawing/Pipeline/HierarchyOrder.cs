namespace Stage;

/// <summary>Assigns hierarchy-order indices to active objects, for sorting transparent renderers at equal depth.</summary>
internal sealed class HierarchyOrder
{
    private int _treeVersion = -1;
    private int _next;

    /// <summary>Forces renumbering, for example after an activation.</summary>
    public void MarkChanged() => _treeVersion = -1;

    /// <summary>Renumbers if the hierarchy has changed.</summary>
    public void Refresh()
    {
        if (_treeVersion == Transform.HierarchyVersion)
            return;
        _treeVersion = Transform.HierarchyVersion;
        _next = 0;
        foreach (var scene in Scenes.All)
        foreach (var root in scene.RootList)
            Number(root.Transform);
    }

    private void Number(Transform transform)
    {
        if (!transform.SceneObject.IsActive)
            return;
        transform.HierarchyIndex = _next++;
        foreach (var child in transform.ChildList)
            Number(child);
    }
}
