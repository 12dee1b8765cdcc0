/*
 * Runs an ability through ready, active and cooling down. Init sets the times, Activate starts the
 * active phase, and Update counts it out, calls Deactivate and then counts the cooldown.
 * Subclasses attach their effects through the Inner methods and OnCooldownEnded.
 */
using Stage;

namespace Talvo.Abilities.Ingame;

/// <summary>An ability with a duration and a cooldown, both in seconds.</summary>
public abstract class TimeBasedAbility : ITalvoActiveAbility, IActiveAbility, ITalvoAbility
{
    /// <summary>
    /// Lets Reset undo a Duration that a subclass has changed.
    /// </summary>
    private float _originalDuration;
    private bool _isActive;

    public abstract uint ID { get; }
    public abstract bool HasAbility { get; }
    public bool OnCoolDown { get; private set; }
    public float Duration { get; protected set; }
    public float CoolDown { get; private set; }
    public float ElapsedDuration { get; private set; }
    public float ElapsedCooldown { get; private set; }

    public bool Disabled { get; set; }

    public virtual bool CanActivate => HasAbility && !OnCoolDown && !_isActive && !Disabled;

    public bool IsActive() => _isActive;

    /// <summary>The ability starts fully charged.</summary>
    public void Init(float duration, float cooldown)
    {
        _originalDuration = duration;
        CoolDown = cooldown;
        Reset();
    }

    public void Reset()
    {
        Duration = _originalDuration;
        ElapsedCooldown = CoolDown;
        OnCoolDown = false;
    }

    public bool Activate()
    {
        if (!CanActivate)
            return false;
        ElapsedDuration = 0;
        Reset();
        // Duration is restored before this call, so a subclass can adjust it here for a single
        // use. If InnerActivate returns false, the ability stays inactive and no cooldown starts.
        return _isActive = InnerActivate();
    }

    public void Deactivate(bool instant)
    {
        if (!HasAbility || !_isActive)
            return;
        // Set before the hook, so its listeners already see the cooldown, while IsActive still
        // returns true until the hook returns.
        OnCoolDown = true;
        ElapsedDuration = ElapsedCooldown = 0;
        InnerDeactivate(instant);
        _isActive = false;
    }

    public void Update(float deltaTime)
    {
        if (HasAbility && _isActive)
        {
            ElapsedDuration += deltaTime;
            // The comparison is strict: with a Duration of 2 and steps of 0.5, the fourth step
            // reaches 2 and continues, and the fifth ends it.
            if (ElapsedDuration > Duration)
                Deactivate(instant: false);
        }
        else if (HasAbility && OnCoolDown)
        {
            ElapsedCooldown += deltaTime;
            if (ElapsedCooldown > CoolDown)
            {
                OnCoolDown = false;
                // Drops the overshoot, so 10.1 of 10 seconds reads as exactly full.
                ElapsedCooldown = CoolDown;
                OnCooldownEnded();
            }
        }
        // Runs in each phase, even without an ability.
        InnerUpdate(deltaTime);
    }

    /// <summary>Also updates the HUD immediately, even while the game is paused.</summary>
    public void ForceChargeForTutorial()
    {
        // Ends the cooldown without calling OnCooldownEnded.
        OnCoolDown = false;
        ElapsedCooldown = CoolDown;
        InnerUpdate(Clock.Delta);
    }

    public void ForceCooldownForTutorial()
    {
        OnCoolDown = true;
        ElapsedCooldown = 0;
    }

    protected abstract void InnerUpdate(float deltaTime);

    protected abstract bool InnerActivate();

    protected abstract void InnerDeactivate(bool instant);

    protected virtual void OnCooldownEnded() { }
}
