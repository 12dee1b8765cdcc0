namespace Stage;

/// <summary>All scripts that take part, and whose turn it is.</summary>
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

    /// <summary>A script is shown or has just started: from now on it gets the calls that it answers.</summary>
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

    /// <summary>Step 2 of a frame, before the overlaps.</summary>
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

    /// <summary>Step 1 of a frame: the window got or lost the focus.</summary>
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
