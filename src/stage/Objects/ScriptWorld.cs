namespace Stage;

/// <summary>Dispatches the per-frame callbacks to all active scripts.</summary>
internal static class ScriptWorld
{
    private static readonly ScriptList NotStarted = new(ScriptCall.Start);
    private static readonly ScriptList FixedStep = new(ScriptCall.FixedStep);
    private static readonly ScriptList Frame = new(ScriptCall.Frame);
    private static readonly ScriptList LateFrame = new(ScriptCall.LateFrame);
    private static readonly ScriptList FocusChanged = new(ScriptCall.FocusChanged);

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
    public static void Join(Script script)
    {
        if (!script.HasStarted)
        {
            NotStarted.Add(script);
            return;
        }
        FixedStep.AddIfAnswered(script);
        Frame.AddIfAnswered(script);
        LateFrame.AddIfAnswered(script);
        FocusChanged.AddIfAnswered(script);
    }

    /// <summary>Step 2 of a frame, before overlap detection.</summary>
    public static void RaiseFixedStep() => FixedStep.Raise();

    /// <summary>Step 3 of a frame.</summary>
    public static void RaiseFrame()
    {
        foreach (var script in NotStarted.Next())
        {
            if (script.TakesPart && script.FirstFrame != Clock.FrameCount)
                script.Start();
        }
        Frame.Raise();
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
            if (script.TakesPart)
                script.Invoke(ScriptCall.Quit);
        }
    }
}
