using Stage;

namespace Talvo.Character;

/// <content>Translates moves into animator parameters and triggers.</content>
public partial class Actor
{
    private const int RunControl = 0;
    private const int JumpControl = 100;
    private const int SlideControl = 200;
    private const int SwipeLeftControl = 301;
    private const int SwipeRightControl = 302;
    private const int DashControl = 501;
    private const int SideHitLeftControl = 601;
    private const int SideHitRightControl = 602;
    private const int CheerControl = 700;

    private static readonly int Start = Animator.Hash("Start");
    private static readonly int End = Animator.Hash("End");
    private static readonly int Continue = Animator.Hash("Continue");
    private static readonly int Action = Animator.Hash("Action");
    private static readonly int StateId = Animator.Hash("State_ID");
    private static readonly int ControlId = Animator.Hash("Control_ID");
    private static readonly int RandomValue = Animator.Hash("RandomValue");
    private static readonly int GlideX = Animator.Hash("GlideX");
    private static readonly int GlideY = Animator.Hash("GlideY");
    private static readonly int Flying = Animator.Hash("Flying");

    private static readonly int RunState = Animator.Hash("Run");
    private static readonly int DashState = Animator.Hash("Dash");
    private static readonly int FallingState = Animator.Hash("Jump_Loop");
    private static readonly int BoardInAirState = Animator.Hash("HoverBoard_Jump_Loop");
    private static readonly int ScooterInAirState = Animator.Hash("Vespa_Ride_InAir");
    private static readonly int ShootState = Animator.Hash("Pistol_Shoot");
    private static readonly int FlightEndState = Animator.Hash("Flight_End");

    private Animator? _animator;
    private StateID _state;
    private bool _died;
    private bool _isFlyingShown;

    /// <summary>The animator speed last set by <see cref="SetAnimationSpeed"/>.</summary>
    public float CurrentSpeed { get; private set; }

    /// <summary>While this actor is dead, neither it nor the actors chained to it change their state.</summary>
    public void SetStateID(StateID id)
    {
        if (_died)
            return;
        _state = id;
        _animator?.SetTrigger(End);
        _animator?.SetInt(StateId, (int)id);
        _animator?.SetTrigger(Control == SlideControl ? Continue : Start);
        _slave?.SetStateID(id);
    }

    public void Run()
    {
        _animator?.SetTrigger(End);
        _animator?.SetInt(ControlId, RunControl);
        _slave?.Run();
    }

    /// <summary>Plays the run state without a transition. Chained actors do not change.</summary>
    public void InstantRun()
    {
        _animator?.SetTrigger(End);
        _animator?.Play(RunState);
    }

    public void Jump()
    {
        PlayMove(JumpControl, Start);
        _slave?.Jump();
    }

    public void Slide()
    {
        PlayMove(SlideControl, Start);
        _slave?.Slide();
    }

    public void SwipeLeft()
    {
        PlayMove(SwipeLeftControl, Action);
        _slave?.SwipeLeft();
    }

    public void SwipeRight()
    {
        PlayMove(SwipeRightControl, Action);
        _slave?.SwipeRight();
    }

    public void Falling()
    {
        RandomizeClip();
        _animator?.SetInt(ControlId, JumpControl);
        switch (_state)
        {
            case StateID.Hoverboard:
                _animator?.CrossFade(BoardInAirState, 1);
                break;
            case StateID.Vespa:
                _animator?.CrossFade(ScooterInAirState, 1);
                break;
            case StateID.Normal when !_isFlyingShown:
                _animator?.Play(FallingState);
                break;
        }
        _slave?.Falling();
    }

    public void Dash()
    {
        _animator?.Play(DashState);
        _slave?.Dash();
        _animator?.SetInt(ControlId, DashControl);
    }

    public void SideHitLeft()
    {
        HitSide(SideHitLeftControl);
        _slave?.SideHitLeft();
    }

    public void SideHitRight()
    {
        HitSide(SideHitRightControl);
        _slave?.SideHitRight();
    }

    /// <summary>Plays the cheering animation and a voice line. Chained actors do not cheer.</summary>
    public void Cheer()
    {
        _animator?.SetInt(ControlId, CheerControl);
        SpeechEvent(ActionType.CARMODE);
    }

    public void Shoot(Transform? target)
    {
        _animator?.Play(ShootState);
        _slave?.Shoot(target);
    }

    /// <param name="animationType">The animator's control id of the death animation.</param>
    public void Die(int animationType)
    {
        _died = true;
        RandomizeClip();
        _animator?.SetInt(ControlId, animationType);
        _animator?.SetTrigger(Action);
        _slave?.Die(animationType);
    }

    public void SetAlive(bool isAlive)
    {
        _died = !isAlive;
        _slave?.SetAlive(isAlive);
    }

    /// <summary>
    /// Sets the animator speed so that, with the time scale, animations gain half of the game's speed-up. Ignores a game speed of zero.
    /// </summary>
    public void SetAnimationSpeed(float gameSpeed)
    {
        if (gameSpeed <= 0)
            return;
        CurrentSpeed = ((gameSpeed - 1) * 0.5f + 1) / gameSpeed;
        if (_animator != null)
            _animator.Speed = CurrentSpeed;
        _slave?.SetAnimationSpeed(gameSpeed);
    }

    /// <summary>Sideways lean in flight, from -1 to 1.</summary>
    public void SetFlyBlendX(float x)
    {
        _animator?.SetFloat(GlideX, x);
        _slave?.SetFlyBlendX(x);
    }

    /// <summary>Vertical lean in flight, from -1 to 1.</summary>
    public void SetFlyBlendY(float y)
    {
        _animator?.SetFloat(GlideY, y);
        _slave?.SetFlyBlendY(y);
    }

    /// <summary>Switches the flight animation on or off for this actor only, not for the actors chained to it.</summary>
    public void SetFlying(bool isFlying)
    {
        _isFlyingShown = isFlying;
        _animator?.SetBool(Flying, isFlying);
    }

    public void FlyEnded()
    {
        _animator?.Play(FlightEndState);
        SetFlying(false);
    }

    private int Control => _animator?.GetInt(ControlId) ?? RunControl;

    private void PlayMove(int control, int trigger)
    {
        if (Control != RunControl)
            _animator?.SetTrigger(End);
        RandomizeClip();
        _animator?.SetInt(ControlId, control);
        _animator?.SetTrigger(trigger);
    }

    private void HitSide(int control)
    {
        _animator?.SetInt(ControlId, control);
        _animator?.SetTrigger(Start);
        _animator?.ResetTrigger(End);
    }

    /// <summary>Makes the animator pick a random clip variant for the next move.</summary>
    private void RandomizeClip() => _animator?.SetFloat(RandomValue, SharedRandom.Range(0f, 1));
}
