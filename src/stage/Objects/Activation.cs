namespace Stage;

/// <summary>Activates and deactivates hierarchies. Each phase runs for the whole hierarchy before the next begins.</summary>
internal static class Activation
{
    /// <summary>Re-evaluates whether the object is active in a scene, and activates or deactivates its hierarchy.</summary>
    public static void Refresh(SceneObject top)
    {
        var isPlaced = top.Transform.Parent is { } parent ? parent.SceneObject.IsLive : top.RootScene != null;
        var isLive = isPlaced && top.IsActive && !top.IsGone;
        if (isLive == top.IsLive)
            return;
        if (isLive)
            Show(new(ref top));
        else
            Hide(top);
    }

    /// <summary>
    /// Activates engine components first, so that scripts can use them in OnAwake; then awakens all scripts, then enables them.
    /// </summary>
    public static void Show(ReadOnlySpan<SceneObject> tops)
    {
        var batch = new ComponentBatch();
        foreach (var top in tops)
            AddShown(top, ref batch);
        for (var i = 0; i < batch.Count; i++)
        {
            if (batch[i] is not Script)
                batch[i].Refresh();
        }
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.Wake();
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.Refresh();
        batch.Close();
    }

    /// <summary>Disables scripts first, since they may still use engine components in OnDisabled.</summary>
    private static void Hide(SceneObject top)
    {
        var batch = new ComponentBatch();
        AddHidden(top, ref batch);
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.StopAllRoutines();
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.Refresh();
        for (var i = 0; i < batch.Count; i++)
        {
            if (batch[i] is not Script)
                batch[i].Refresh();
        }
        batch.Close();
    }

    private static void AddShown(SceneObject shown, ref ComponentBatch batch)
    {
        if (!shown.IsActive || shown.IsGone)
            return;
        shown.IsLive = true;
        batch.Add(shown);
        foreach (var child in shown.Transform.ChildList)
            AddShown(child.SceneObject, ref batch);
    }

    private static void AddHidden(SceneObject hidden, ref ComponentBatch batch)
    {
        if (!hidden.IsLive)
            return;
        hidden.IsLive = false;
        batch.Add(hidden);
        foreach (var child in hidden.Transform.ChildList)
            AddHidden(child.SceneObject, ref batch);
    }
}
