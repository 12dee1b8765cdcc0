namespace Stage;

/// <summary>The callbacks of <see cref="Script"/>. Each name must equal the method's name without "On".</summary>
[Flags]
internal enum ScriptCallback
{
    Awake = 1 << 0,
    Enabled = 1 << 1,
    Start = 1 << 2,
    FixedStep = 1 << 3,
    Frame = 1 << 4,
    LateFrame = 1 << 5,
    Disabled = 1 << 6,
    Destroyed = 1 << 7,
    FocusChanged = 1 << 8,
    Quit = 1 << 9,
    TriggerEnter = 1 << 10,
    TriggerStay = 1 << 11,
    TriggerExit = 1 << 12,
    BeforeCull = 1 << 13,
    BeforeRender = 1 << 14,
    AfterRender = 1 << 15,
}
