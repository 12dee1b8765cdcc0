namespace Stage;

public abstract partial class Script
{
    private static long _lastTurn;

    protected Script() => ScriptKind = ScriptKind.Of(GetType());

    internal ScriptKind ScriptKind { get; }

    /// <summary>Sequence number assigned when first enabled; it orders scripts with the same execution order.</summary>
    internal long CallTurn { get; private set; }

    /// <summary>The frame in which the script was first enabled; it starts in a later frame.</summary>
    internal int FirstFrame { get; private set; }
    internal bool HasWoken { get; private set; }
    internal bool HasStarted { get; private set; }

    /// <summary>Activated and not destroyed. A destroyed script stays activated until its final callbacks.</summary>
    internal bool TakesPart => IsShown && !IsGone;

    /// <summary>The callback lists of <see cref="ScriptWorld"/> that contain this script.</summary>
    internal ScriptCall Listed { get; set; }

    internal void Wake()
    {
        if (HasWoken || IsGone || !SceneObject.IsLive)
            return;
        HasWoken = true;
        Invoke(ScriptCall.Wake);
    }

    internal void Start()
    {
        HasStarted = true;
        Invoke(ScriptCall.Start);
        if (!IsGone)
            Invoke(ScriptCall.FocusChanged);
        if (TakesPart)
            ScriptWorld.Join(this);
    }

    /// <summary>Calls OnDestroyed if the script was ever awakened.</summary>
    internal void End()
    {
        if (HasWoken)
            Invoke(ScriptCall.Destroyed);
    }

    /// <summary>During the activation of a hierarchy, a script must not be enabled before it is awakened.</summary>
    internal sealed override void Refresh()
    {
        if (HasWoken)
            base.Refresh();
    }

    internal sealed override void OnShown()
    {
        if (CallTurn == 0)
        {
            CallTurn = ++_lastTurn;
            FirstFrame = Clock.FrameCount;
        }
        ScriptWorld.Join(this);
        Invoke(ScriptCall.Enabled);
    }

    internal sealed override void OnHidden() => Invoke(ScriptCall.Disabled);

    /// <summary>Invokes a callback if the class overrides it. An exception is logged and not rethrown.</summary>
    internal void Invoke(ScriptCall call, Collider? other = null)
    {
        if ((ScriptKind.Calls & call) == 0)
            return;
        try
        {
            switch (call)
            {
                case ScriptCall.Wake:
                    OnWake();
                    break;
                case ScriptCall.Enabled:
                    OnEnabled();
                    break;
                case ScriptCall.Start:
                    OnStart();
                    break;
                case ScriptCall.FixedStep:
                    OnFixedStep();
                    break;
                case ScriptCall.Frame:
                    OnFrame();
                    break;
                case ScriptCall.LateFrame:
                    OnLateFrame();
                    break;
                case ScriptCall.Disabled:
                    OnDisabled();
                    break;
                case ScriptCall.Destroyed:
                    OnDestroyed();
                    break;
                case ScriptCall.FocusChanged:
                    OnFocusChanged(ScriptWorld.HasFocus);
                    break;
                case ScriptCall.Quit:
                    OnQuit();
                    break;
                case ScriptCall.TriggerEnter:
                    OnTriggerEnter(other!);
                    break;
                case ScriptCall.TriggerStay:
                    OnTriggerStay(other!);
                    break;
                case ScriptCall.TriggerExit:
                    OnTriggerExit(other!);
                    break;
                case ScriptCall.BeforeCull:
                    OnBeforeCull();
                    break;
                case ScriptCall.BeforeRender:
                    OnBeforeRender();
                    break;
                case ScriptCall.AfterRender:
                    OnAfterRender();
                    break;
            }
        }
        catch (Exception fault)
        {
            Report($"On{call}", fault);
        }
    }
}
