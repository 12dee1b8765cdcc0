namespace Stage;

/// <summary>Dispatches the per-frame callbacks to all active scripts.</summary>
internal static class ScriptWorld
{
    private static readonly ScriptList NotStarted = new(ScriptCallback.Start);
    private static readonly ScriptList FixedStep = new(ScriptCallback.FixedStep);
    private static readonly ScriptList Frame = new(ScriptCallback.Frame);
    private static readonly ScriptList LateFrame = new(ScriptCallback.LateFrame);
    private static readonly ScriptList FocusChanged = new(ScriptCallback.FocusChanged);

    public static bool HasFocus { get; private set; }

    public static void Start()
    {
        HasFocus = true;
        NotStarted.Clear();
        FixedStep.Clear();
        Frame.Clear();
        LateFrame.Clear();
        FocusChanged.Clear();
    }

    /// <summary>Subscribes a script that was just activated or started to the callbacks it overrides.</summary>
    public static void Subscribe(Script script)
    {
        if (!script.HasStarted)
        {
            NotStarted.Add(script);
            return;
        }
        FixedStep.AddIfOverridden(script);
        Frame.AddIfOverridden(script);
        LateFrame.AddIfOverridden(script);
        FocusChanged.AddIfOverridden(script);
    }

    /// <summary>Step 2 of a frame, before overlap detection.</summary>
    public static void RaiseFixedStep() => FixedStep.Raise();

    /// <summary>Step 3 of a frame.</summary>
    public static void RaiseFrame()
    {
        foreach (var script in NotStarted.Next())
        {
            if (script.IsRunning && script.FirstFrame != Clock.FrameCount)
                script.Start();
        }
        Frame.Raise();
        // Removes destroyed scripts from the list, which would otherwise keep them in memory until the focus changes.
        FocusChanged.Next();
    }

    /// <summary>Step 6 of a frame.</summary>
    public static void RaiseLateFrame() => LateFrame.Raise();

    /// <summary>Step 1 of a frame: the window gained or lost the focus.</summary>
    public static void ChangeFocus(bool hasFocus)
    {
        if (hasFocus == HasFocus)
            return;
        HasFocus = hasFocus;
        FocusChanged.Raise();
    }

    public static void RaiseQuit()
    {
        var scripts = new List<Script>();
        Objects.FindAll(scripts);
        foreach (var script in scripts)
        {
            if (script.IsRunning)
                script.Invoke(ScriptCallback.Quit);
        }
    }
}
