/*
 * Connects the character events to Play, which may drop an action during the end of a slope move.
 * OnStart calls Listen, while StopListening runs on destruction and before the victory move.
 * Handlers that use PlayInGameTime put the animator back on scaled time, whereas the others keep
 * its current time mode. The boss and car crash handlers are not subscribed in Listen and run only
 * when called directly.
 */
using Talvo.Character;
using Talvo.Events;

namespace Talvo.Cameras;

/// <content>Handlers of the character events. They also run while another virtual camera is active.</content>
public partial class CameraEventNode
{
    /// <summary>
    /// Null until Listen has run. StopListening does not clear it.
    /// </summary>
    private CharacterEvents? _events;

    public void OnJump() => PlayInGameTime(ECharacterAction.Jump);

    public void OnSlide() => PlayInGameTime(ECharacterAction.Slide);

    public void OnSwipeLeft() => PlayInGameTime(ECharacterAction.SwipeLeft);

    public void OnSwipeRight() => PlayInGameTime(ECharacterAction.SwipeRight);

    public void OnFalling() => PlayInGameTime(ECharacterAction.Falling);

    public void OnLand() => PlayInGameTime(ECharacterAction.Land);

    public void OnDie() => PlayInGameTime(ECharacterAction.Die);

    public void OnAlmostDie() => PlayInGameTime(ECharacterAction.AlmostDie);

    public void OnAfterBossDefeated() => PlayInGameTime(ECharacterAction.AfterBossDefeated);

    public void OnSpeedUp() => Play(ECharacterAction.SpeedUp);

    public void OnSpringBoard() => Play(ECharacterAction.SpringBoard);

    public void OnBossAttackMove() => Play(ECharacterAction.BossAttackMove);

    public void OnBossHitTarget() => Play(ECharacterAction.BossHitTarget);

    public void OnCarCrash()
    {
        // Lets the crash move play on even if game time is slowed or stopped. The setting outlasts
        // the move, until a PlayInGameTime handler or the end of the victory move clears it.
        _animator.IgnoresTimeScale = true;
        Play(ECharacterAction.CarModeCrash);
    }

    /// <summary>Resets the offsets that the death move left behind.</summary>
    public void OnRevive()
    {
        (FOVMultiplier, AmplitudeGain, FrequencyGain) = (1, 0, 0);
        // OnLateFrame adds these to the camera's initial values, so zero offsets and a multiplier
        // of 1 give the initial view again.
        FollowOffset = TrackedObjectOffset = default;
        PlayInGameTime(ECharacterAction.Revive);
    }

    /// <summary>
    /// The turn step runs even if Play drops the action, so LerpOffset is still switched at the
    /// start and end of a bend.
    /// </summary>
    private void OnCameraTrigger(ECharacterAction action)
    {
        Play(action);
        OnMakeATurn(action);
    }

    /// <summary>
    /// Clears the unscaled time that a car crash may have left on, even if Play then drops the
    /// action.
    /// </summary>
    private void PlayInGameTime(ECharacterAction action)
    {
        _animator.IgnoresTimeScale = false;
        Play(action);
    }

    /// <summary>
    /// Each listener added here needs its counterpart in StopListening, or the events would keep
    /// calling a destroyed node.
    /// </summary>
    private void Listen()
    {
        _events = EventLocator.Find<CharacterEvents>();
        _events.Jump.AddListener(OnJump);
        _events.Slide.AddListener(OnSlide);
        _events.SwipeLeft.AddListener(OnSwipeLeft);
        _events.SwipeRight.AddListener(OnSwipeRight);
        _events.Falling.AddListener(OnFalling);
        _events.Land.AddListener(OnLand);
        _events.Die.AddListener(OnDie);
        _events.Revive.AddListener(OnRevive);
        _events.AlmostDie.AddListener(OnAlmostDie);
        _events.AfterBossDefeated.AddListener(OnAfterBossDefeated);
        _events.CameraTriggerEntered.AddListener(OnCameraTrigger);
        _events.SpeedUp.AddListener(OnSpeedUp);
        _events.SpringBoard.AddListener(OnSpringBoard);
    }

    /// <summary>
    /// Can run twice, after the last objective and again on destruction; the second pass then
    /// removes handlers that are already gone.
    /// </summary>
    private void StopListening()
    {
        // The object can be destroyed before OnStart has subscribed anything.
        if (_events is null)
            return;
        _events.Jump.RemoveListener(OnJump);
        _events.Slide.RemoveListener(OnSlide);
        _events.SwipeLeft.RemoveListener(OnSwipeLeft);
        _events.SwipeRight.RemoveListener(OnSwipeRight);
        _events.Falling.RemoveListener(OnFalling);
        _events.Land.RemoveListener(OnLand);
        _events.Die.RemoveListener(OnDie);
        _events.Revive.RemoveListener(OnRevive);
        _events.AlmostDie.RemoveListener(OnAlmostDie);
        _events.AfterBossDefeated.RemoveListener(OnAfterBossDefeated);
        _events.CameraTriggerEntered.RemoveListener(OnCameraTrigger);
        _events.SpeedUp.RemoveListener(OnSpeedUp);
        _events.SpringBoard.RemoveListener(OnSpringBoard);
    }
}
