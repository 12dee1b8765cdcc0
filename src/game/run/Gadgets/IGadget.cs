using Stage;
using Talvo.Effects;

namespace Talvo.Character;

/// <summary>Base of the gadgets on an agent's model. The run's gadget ability activates and deactivates it.</summary>
public abstract class IGadget : Script
{
    /// <summary>Selects the agent's animation state while the gadget is active.</summary>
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

    /// <summary>Invoked when the gadget is deactivated.</summary>
    public Action? Ended { get; set; }
    public bool HasProtection => _hasProtection;

    public virtual void Activate()
    {
        Play(FxEventType.INGAME_CH_AbilityEnabled);
        _isActive = true;
    }

    /// <param name="instant">True to cancel work in progress instead of letting it finish.</param>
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
