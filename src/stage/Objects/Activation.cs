namespace Stage;

/// <summary>Activates and deactivates hierarchies. Each phase runs for the whole hierarchy before the next begins.</summary>
internal static class Activation
{
    /// <summary>Re-evaluates whether the object is active in a scene, and activates or deactivates its hierarchy.</summary>
    public static void Refresh(SceneObject root)
    {
        var isPlaced = root.Transform.Parent is { } parent ? parent.SceneObject.IsLive : root.RootScene != null;
        var isLive = isPlaced && root.IsActive && !root.IsDestroyed;
        if (isLive == root.IsLive)
            return;
        if (isLive)
            Activate(new(ref root));
        else
            Deactivate(root);
    }

    /// <summary>
    /// Activates engine components first, so that scripts can use them in OnAwake; then awakens all scripts, then enables them.
    /// </summary>
    public static void Activate(ReadOnlySpan<SceneObject> roots)
    {
        var batch = new ComponentBatch();
        foreach (var root in roots)
            CollectActivated(root, ref batch);
        for (var i = 0; i < batch.Count; i++)
        {
            if (batch[i] is not Script)
                batch[i].Refresh();
        }
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.Awake();
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.Refresh();
        batch.Close();
    }

    /// <summary>Disables scripts first, since they may still use engine components in OnDisabled.</summary>
    private static void Deactivate(SceneObject root)
    {
        var batch = new ComponentBatch();
        CollectDeactivated(root, ref batch);
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.StopAllCoroutines();
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.Refresh();
        for (var i = 0; i < batch.Count; i++)
        {
            if (batch[i] is not Script)
                batch[i].Refresh();
        }
        batch.Close();
    }

    private static void CollectActivated(SceneObject target, ref ComponentBatch batch)
    {
        if (!target.IsActive || target.IsDestroyed)
            return;
        target.IsLive = true;
        batch.Add(target);
        foreach (var child in target.Transform.ChildList)
            CollectActivated(child.SceneObject, ref batch);
    }

    private static void CollectDeactivated(SceneObject target, ref ComponentBatch batch)
    {
        if (!target.IsLive)
            return;
        target.IsLive = false;
        batch.Add(target);
        foreach (var child in target.Transform.ChildList)
            CollectDeactivated(child.SceneObject, ref batch);
    }
}
