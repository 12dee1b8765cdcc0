namespace Stage;

/// <summary>Lets whole trees take part in their scene, and leave it: each step for the whole tree before the next one.</summary>
internal static class Activation
{
    /// <summary>Something may have changed whether the object, and with it the tree below, takes part.</summary>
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

    /// <summary>The engine's own components come first, so that scripts can use them when they wake; then all wakes, then all enabling.</summary>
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

    /// <summary>Scripts come first, since they may still use the engine's components when they are disabled.</summary>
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
