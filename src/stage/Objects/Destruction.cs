/*
 * Tears down objects in two passes, each guarded by its own flag: IsDestroyed for marking,
 * IsReleased for releasing. AtEndOfFrame marks and queues, and Advance hands the queue to Now,
 * which marks if still needed and then releases. Both passes flag the hierarchy and collect its
 * components in a ComponentBatch before they call any of them.
 */
namespace Stage;

/// <summary>
/// Destroys objects in two phases. First they are marked as destroyed: no callbacks, rendering or collisions. At the end of the frame, or
/// immediately on request, they get their final callbacks and leave the hierarchy.
/// </summary>
internal static class Destruction
{
    private static readonly List<StageObject> Pending = [];

    public static void Start() => Pending.Clear();

    public static void AtEndOfFrame(StageObject obj)
    {
        if (obj.IsDestroyed)
            return;
        MarkDestroyed(obj);
        Pending.Add(obj);
    }

    public static void Now(StageObject obj)
    {
        MarkDestroyed(obj);
        Release(obj);
    }

    /// <summary>Step 10 of a frame.</summary>
    public static void Advance()
    {
        // Callbacks may queue more objects. Reading Count on each turn releases those in this pass
        // too, where foreach would throw.
        for (var i = 0; i < Pending.Count; i++)
            Now(Pending[i]);
        Pending.Clear();
    }

    private static void MarkDestroyed(StageObject obj)
    {
        var batch = new ComponentBatch();
        Mark(obj, ref batch);
        for (var i = 0; i < batch.Count; i++)
        {
            // Scripts only lose their coroutines here; their Refresh waits for Release. Engine
            // components deactivate now.
            if (batch[i] is Script script)
                script.StopAllCoroutines();
            else
                batch[i].Refresh();
        }
        batch.Close();
    }

    private static void Mark(StageObject obj, ref ComponentBatch batch)
    {
        if (obj.IsDestroyed)
            return;
        obj.IsDestroyed = true;
        if (obj is Component own)
            batch.Add(own);
        if (obj is not SceneObject root)
            return;
        foreach (var component in root.Components)
            Mark(component, ref batch);
        foreach (var child in root.Transform.ChildList)
            Mark(child.SceneObject, ref batch);
    }

    private static void Release(StageObject obj)
    {
        // An object destroyed with Now while still queued comes by again in Advance and stops
        // here.
        if (obj.IsReleased)
            return;
        var batch = new ComponentBatch();
        AddUnreleased(obj, ref batch);
        // Separate loops, so that scripts are all disabled before the first End, and have all
        // ended before any component frees its resources.
        for (var i = 0; i < batch.Count; i++)
            batch[i].Refresh();
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.End();
        for (var i = 0; i < batch.Count; i++)
            Free(batch[i]);
        batch.Close();
        // Only the top object is detached; its descendants stay attached to it.
        if (obj is SceneObject root)
            root.Transform.RemoveFromHierarchy();
        else if (obj is Component component)
            component.SceneObject.Detach(component);
        else
            Free(obj);
    }

    private static void Free(StageObject obj)
    {
        // One failure must not keep the remaining components from being freed.
        try
        {
            obj.OnReleased();
        }
        catch (Exception exception)
        {
            EngineLog.Error($"{obj.Name} failed to free its resources", exception);
        }
    }

    private static void AddUnreleased(StageObject obj, ref ComponentBatch batch)
    {
        if (obj.IsReleased)
            return;
        obj.IsReleased = true;
        if (obj is Component own)
            batch.Add(own);
        if (obj is not SceneObject root)
            return;
        foreach (var component in root.Components)
            AddUnreleased(component, ref batch);
        foreach (var child in root.Transform.ChildList)
            AddUnreleased(child.SceneObject, ref batch);
    }
}
