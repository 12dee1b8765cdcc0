/*
 * Gives a run a minimal HUD. Init subscribes to the focus event, ShowAsync creates the score
 * board, and Destroy undoes both. The focus listener and ShowPause share one flag: the listener
 * sets it and the pause waits for it to clear. The remaining methods of the HUD do nothing or
 * return completed tasks, so the run can call them without waiting.
 */
using Korvat.Core;
using Korvat.Core.Modular;
using Stage;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Player;
using Talvo.Revive;

namespace Talvo.GUI.Plain;

/// <summary>Placeholder HUD that shows the score. A pause lasts until the window regains focus.</summary>
public class PlainIngameController : IIngameController, IModule
{
    private readonly PauseEvents _pauseEvents = EventLocator.Find<PauseEvents>();
    private readonly Dispatch _pauseEvent = new();
    private readonly Dispatch _gadgetClickedEvent = new();
    private PlainScoreBoard? _scoreBoard;
    /// <summary>
    /// Starts from the current focus, so a pause requested before the first focus event also waits
    /// correctly.
    /// </summary>
    private bool _isUnfocused = !Application.HasFocus;

    public Action? SkipIntroEvent { get; set; }
    public DispatchListener PauseEvent => _pauseEvent.GetDispatchListener();
    public DispatchListener GadgetClickedEvent => _gadgetClickedEvent.GetDispatchListener();

    public void Init() => _pauseEvents.OnAppPausedOrLostFocus.AddListener(OnAppPausedOrLostFocus);

    /// <summary>
    /// The board is null if the HUD is destroyed before ShowAsync, hence the conditional call.
    /// </summary>
    public void Destroy()
    {
        _pauseEvents.OnAppPausedOrLostFocus.RemoveListener(OnAppPausedOrLostFocus);
        _scoreBoard?.Close();
    }

    public async Task<bool> ShowPause(CharacterSkin skin, GmBase gameMode, UserData? userData)
    {
        // Finishes without a real wait if the window has focus. The answer is always true, which
        // means resume, so this pause never leaves the run.
        await Wait.Until(() => !_isUnfocused);
        return true;
    }

    /// <summary>
    /// Call it once per HUD: creating the board also subscribes it to events, and Destroy closes
    /// only the board held in the field.
    /// </summary>
    public virtual Task ShowAsync(bool alignZpos)
    {
        _scoreBoard = new();
        return Task.CompletedTask;
    }

    public Task ShowCounter() => Task.CompletedTask;

    public Task ShowStartObjectives() => Task.CompletedTask;

    public void SetGadget(uint id, CharacterSkin skin, bool isTutorial) { }

    public void SetVehicle(uint id, CharacterSkin skin) { }

    public void ShowIngameHud() { }

    public void HideIngameHudForCinematic() { }

    public void EnableSkipIntro(bool isEnabled) { }

    public void ShowReviveResult(ReviveResult result) { }

    public void EnableTopbar(bool isEnabled) { }

    public void EnablePause(bool isEnabled) { }

    public void EnableScoreComponent(bool isEnabled) { }

    public void EnableSkillComponents(bool isEnabled) { }

    public void EnableGadgetDisplay(bool isEnabled) { }

    public void EnableVehicleDisplay(bool isEnabled) { }

    public void MoveFrontGadgetComponent() { }

    private void OnAppPausedOrLostFocus(bool isUnfocused) => _isUnfocused = isUnfocused;
}
