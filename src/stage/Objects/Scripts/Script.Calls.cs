namespace Stage;

public abstract partial class Script
{
    private static long _lastSequenceNumber;

    protected Script() => TypeInfo = ScriptTypeInfo.Of(GetType());

    internal ScriptTypeInfo TypeInfo { get; }

    /// <summary>Sequence number assigned when first enabled; it orders scripts with the same execution order.</summary>
    internal long SequenceNumber { get; private set; }

    /// <summary>The frame in which the script was first enabled; it starts in a later frame.</summary>
    internal int FirstFrame { get; private set; }
    internal bool IsAwake { get; private set; }
    internal bool HasStarted { get; private set; }

    /// <summary>Activated and not destroyed. A destroyed script stays activated until its final callbacks.</summary>
    internal bool IsRunning => IsActivated && !IsDestroyed;

    /// <summary>The callback lists of <see cref="ScriptWorld"/> that contain this script.</summary>
    internal ScriptCallback Subscriptions { get; set; }

    internal void Awake()
    {
        if (IsAwake || IsDestroyed || !SceneObject.IsLive)
            return;
        IsAwake = true;
        Invoke(ScriptCallback.Awake);
    }

    internal void Start()
    {
        HasStarted = true;
        Invoke(ScriptCallback.Start);
        if (!IsDestroyed)
            Invoke(ScriptCallback.FocusChanged);
        if (IsRunning)
            ScriptWorld.Subscribe(this);
    }

    /// <summary>Calls OnDestroyed if the script was ever awakened.</summary>
    internal void End()
    {
        if (IsAwake)
            Invoke(ScriptCallback.Destroyed);
    }

    /// <summary>During the activation of a hierarchy, a script must not be enabled before it is awakened.</summary>
    internal sealed override void Refresh()
    {
        if (IsAwake)
            base.Refresh();
    }

    internal sealed override void OnActivated()
    {
        if (SequenceNumber == 0)
        {
            SequenceNumber = ++_lastSequenceNumber;
            FirstFrame = Clock.FrameCount;
        }
        ScriptWorld.Subscribe(this);
        Invoke(ScriptCallback.Enabled);
    }

    internal sealed override void OnDeactivated() => Invoke(ScriptCallback.Disabled);

    /// <summary>Invokes a callback if the class overrides it. An exception is logged and not rethrown.</summary>
    internal void Invoke(ScriptCallback call, Collider? other = null)
    {
        if ((TypeInfo.Callbacks & call) == 0)
            return;
        try
        {
            switch (call)
            {
                case ScriptCallback.Awake:
                    OnAwake();
                    break;
                case ScriptCallback.Enabled:
                    OnEnabled();
                    break;
                case ScriptCallback.Start:
                    OnStart();
                    break;
                case ScriptCallback.FixedStep:
                    OnFixedStep();
                    break;
                case ScriptCallback.Frame:
                    OnFrame();
                    break;
                case ScriptCallback.LateFrame:
                    OnLateFrame();
                    break;
                case ScriptCallback.Disabled:
                    OnDisabled();
                    break;
                case ScriptCallback.Destroyed:
                    OnDestroyed();
                    break;
                case ScriptCallback.FocusChanged:
                    OnFocusChanged(ScriptWorld.HasFocus);
                    break;
                case ScriptCallback.Quit:
                    OnQuit();
                    break;
                case ScriptCallback.TriggerEnter:
                    OnTriggerEnter(other!);
                    break;
                case ScriptCallback.TriggerStay:
                    OnTriggerStay(other!);
                    break;
                case ScriptCallback.TriggerExit:
                    OnTriggerExit(other!);
                    break;
                case ScriptCallback.BeforeCull:
                    OnBeforeCull();
                    break;
                case ScriptCallback.BeforeRender:
                    OnBeforeRender();
                    break;
                case ScriptCallback.AfterRender:
                    OnAfterRender();
                    break;
            }
        }
        catch (Exception exception)
        {
            LogException($"On{call}", exception);
        }
    }
}
