namespace Stage;

/// <summary>Numbers what is shown in the order of the tree, for flat things at one depth are drawn in that order.</summary>
internal sealed class TreeOrder
{
    private int _treeVersion = -1;
    private int _next;

    /// <summary>Something has appeared that has no number yet.</summary>
    public void MarkChanged() => _treeVersion = -1;

    /// <summary>Counts again if something has changed.</summary>
    public void Renew()
    {
        if (_treeVersion == Transform.TreeVersion)
            return;
        _treeVersion = Transform.TreeVersion;
        _next = 0;
        foreach (var scene in Scenes.All)
        foreach (var root in scene.RootList)
            Number(root.Transform);
    }

    private void Number(Transform transform)
    {
        if (!transform.SceneObject.IsActive)
            return;
        transform.TreeIndex = _next++;
        foreach (var child in transform.ChildList)
            Number(child);
    }
}
