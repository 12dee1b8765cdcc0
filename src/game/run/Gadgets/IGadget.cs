using Stage;
using Talvo.Effects;

namespace Talvo.Character;

/// <summary>What an agent on foot can do beside running. It stands on his model; how long it works is up to the run's ability.</summary>
public abstract class IGadget : Script
{
    /// <summary>How the agent holds it.</summary>
    public enum GadgetType
    {
        Gun = 0,
        Fly = 1,
    }

    [Authored]
    internal bool _hasProtection;
    public GadgetType Type;

    protected FxEventManager? _eventManager;
    protected Transform _characterTransform = null!;
    protected CharacterControl _control = null!;
    protected bool _isActive;

    /// <summary>Comes when it has stopped working.</summary>
    public Action? Ended { get; set; }
    public bool HasProtection => _hasProtection;

    public virtual void Activate()
    {
        Play(FxEventType.INGAME_CH_AbilityEnabled);
        _isActive = true;
    }

    /// <param name="instant">Without letting what has begun end by itself.</param>
    public virtual void Deactivate(bool instant)
    {
        Play(FxEventType.INGAME_CH_AbilityDisabled);
        _isActive = false;
    }

    public virtual void Init(Transform characterTransform, CharacterControl characterControl)
    {
        _characterTransform = characterTransform;
        _control = characterControl;
        _eventManager = FxEventManager.FindManager([Transform]);
        _eventManager?.Init();
    }

    public virtual void OnUpdate(float deltaTime) { }

    protected void Play(FxEventType fxevent) => _eventManager?.Play(fxevent);
}
