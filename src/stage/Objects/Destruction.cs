namespace Stage;

/// <summary>
/// Destroys objects in two phases. First they are marked as destroyed: no callbacks, rendering or collisions. At the end of the frame, or
/// immediately on request, they get their final callbacks and leave the hierarchy.
/// </summary>
internal static class Destruction
{
    private static readonly List<StageObject> Condemned = [];
    private static readonly List<(StageObject Thing, double Due)> Delayed = [];

    public static void Start()
    {
        Condemned.Clear();
        Delayed.Clear();
    }

    public static void AtEndOfFrame(StageObject thing)
    {
        if (thing.IsGone)
            return;
        Condemn(thing);
        Condemned.Add(thing);
    }

    public static void After(StageObject thing, float seconds) => Delayed.Add((thing, Clock.TimeIn(seconds)));

    public static void Now(StageObject thing)
    {
        Condemn(thing);
        Release(thing);
    }

    /// <summary>Step 10 of a frame.</summary>
    public static void Advance()
    {
        foreach (var (thing, due) in Delayed)
        {
            if (due <= Clock.Time)
                Condemned.Add(thing);
        }
        Delayed.RemoveAll(static delayed => delayed.Due <= Clock.Time || delayed.Thing.IsGone);
        for (var i = 0; i < Condemned.Count; i++)
            Now(Condemned[i]);
        Condemned.Clear();
    }

    private static void Condemn(StageObject thing)
    {
        var batch = new ComponentBatch();
        Mark(thing, ref batch);
        for (var i = 0; i < batch.Count; i++)
        {
            if (batch[i] is Script script)
                script.StopAllRoutines();
            else
                batch[i].Refresh();
        }
        batch.Close();
    }

    private static void Mark(StageObject thing, ref ComponentBatch batch)
    {
        if (thing.IsGone)
            return;
        thing.IsGone = true;
        if (thing is Component own)
            batch.Add(own);
        if (thing is not SceneObject top)
            return;
        foreach (var component in top.Components)
            Mark(component, ref batch);
        foreach (var child in top.Transform.ChildList)
            Mark(child.SceneObject, ref batch);
    }

    private static void Release(StageObject thing)
    {
        if (thing.IsReleased)
            return;
        var batch = new ComponentBatch();
        AddUnreleased(thing, ref batch);
        for (var i = 0; i < batch.Count; i++)
            batch[i].Refresh();
        for (var i = 0; i < batch.Count; i++)
            (batch[i] as Script)?.End();
        for (var i = 0; i < batch.Count; i++)
            Free(batch[i]);
        batch.Close();
        if (thing is SceneObject top)
            top.Transform.Leave();
        else if (thing is Component component)
            component.SceneObject.Detach(component);
        else
            Free(thing);
    }

    private static void Free(StageObject thing)
    {
        try
        {
            thing.OnReleased();
        }
        catch (Exception fault)
        {
            EngineLog.Error($"{thing.Name} failed to free its resources", fault);
        }
    }

    private static void AddUnreleased(StageObject thing, ref ComponentBatch batch)
    {
        if (thing.IsReleased)
            return;
        thing.IsReleased = true;
        if (thing is Component own)
            batch.Add(own);
        if (thing is not SceneObject top)
            return;
        foreach (var component in top.Components)
            AddUnreleased(component, ref batch);
        foreach (var child in top.Transform.ChildList)
            AddUnreleased(child.SceneObject, ref batch);
    }
}
