namespace Stage;

public abstract partial class Script
{
    private static long _lastTurn;

    protected Script() => ScriptKind = ScriptKind.Of(GetType());

    internal ScriptKind ScriptKind { get; }

    /// <summary>Its place among the scripts of one order: they get their calls in the order of first enabling.</summary>
    internal long CallTurn { get; private set; }

    /// <summary>The frame of its first enabling; it starts in a later one.</summary>
    internal int FirstFrame { get; private set; }
    internal bool HasWoken { get; private set; }
    internal bool HasStarted { get; private set; }

    /// <summary>Shown and not gone: destroyed scripts stay shown until their last call has come.</summary>
    internal bool TakesPart => IsShown && !IsGone;

    /// <summary>The lists of <see cref="ScriptWorld"/> that it stands in.</summary>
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

    /// <summary>The last call, for those that ever woke.</summary>
    internal void End()
    {
        if (HasWoken)
            Invoke(ScriptCall.Destroyed);
    }

    /// <summary>While a tree wakes, nothing is enabled before it woke.</summary>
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

    /// <summary>Makes one call, if the class answers it. A fault ends that call only.</summary>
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
