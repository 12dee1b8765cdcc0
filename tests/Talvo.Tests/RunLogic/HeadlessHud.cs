/*
 * Satisfies the in-game HUD interface for runs without a view, so game logic can start, pause and
 * end with nothing on screen. Display calls do nothing, and the awaitable ones return finished
 * tasks, so a caller that awaits them goes on at once. The exception is ShowPause, which waits on
 * a flag that the constructor's listener keeps up to date from PauseEvents.
 */
using Korvat.Core;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Player;
using Talvo.Revive;

namespace Talvo.Tests.RunLogic;

/// <summary>A HUD that shows nothing. A pause lasts until the window has the focus again.</summary>
internal sealed class HeadlessHud : IIngameController
{
    private bool _isUnfocused;

    /// <summary>
    /// The flag takes over the last value raised, so it needs a later event with false to release a
    /// waiting ShowPause.
    /// </summary>
    public HeadlessHud() => EventLocator.Find<PauseEvents>().OnAppPausedOrLostFocus.AddListener(isUnfocused => _isUnfocused = isUnfocused);

    public Action? SkipIntroEvent { get; set; }
    /// <summary>
    /// The Dispatch behind the listener is not kept, so callers can subscribe but nothing in this
    /// class can raise the event.
    /// </summary>
    public DispatchListener PauseEvent { get; } = new Dispatch().GetDispatchListener();
    public DispatchListener GadgetClickedEvent { get; } = new Dispatch().GetDispatchListener();

    public Task ActivateBossPigeon(BossType bossType) => Task.CompletedTask;

    public Task ShowAsync(bool alignZpos) => Task.CompletedTask;

    public void SetGadget(uint id, CharacterSkin skin, bool isTutorial) { }

    public void SetVehicle(uint id, CharacterSkin skin) { }

    /// <summary>
    /// The result is true whatever skin, mode or user data is passed; only the moment of completion
    /// depends on the focus.
    /// </summary>
    public async Task<bool> ShowPause(CharacterSkin skin, GmBase gameMode, UserData? userData)
    {
        await Wait.Until(() => !_isUnfocused);
        return true;
    }

    public void ShowIngameHud() { }

    public Task ShowCounter(Func<bool> isCancelled) => Task.CompletedTask;

    public void HideIngameHudForCinematic() { }

    public void EnableSkipIntro(bool isEnabled) { }

    public void ShowReviveResult(ReviveResult result) { }

    public void EnableTopbar(bool isEnabled) { }

    public void EnablePause(bool isEnabled) { }

    public void EnableScoreComponent(bool isEnabled) { }

    public void EnableSkillComponents(bool isEnabled) { }

    public Task ShowStartObjectives() => Task.CompletedTask;

    public void EnableGadgetDisplay(bool isEnabled) { }

    public void EnableVehicleDisplay(bool isEnabled) { }

    public void MoveFrontGadgetComponent() { }

    public void HidePigeonProgress(SupportPigeon pigeon) { }

    public Task ShowCallout(Callout? callout) => Task.CompletedTask;

    public void ShowPigeonProgress(SupportPigeon pigeon) { }

    public void UpdatePigeonProgress(SupportPigeon pigeon, uint secondsLeft) { }
}
