/*
 * Connects the HUD to the run that owns it. Init reads the level's objectives from the injected
 * game data and must come before InitializeEx, whose InitObjectives step uses them. InitializeEx
 * then prepares objectives, score, abilities and boss, each of which subscribes to its own events.
 * After that the run shows and hides groups of fields through the public methods, while the
 * player's taps go back to it through PauseEvent and GadgetClickedEvent. Banners and the countdown
 * are timed in real time, not game time.
 */
using Korvat.Core;
using Korvat.Core.Modular;
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Abilities.Ingame;
using Talvo.Bosses;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Player;
using Talvo.Revive;
using Talvo.Score;

namespace Talvo.GUI;

/// <summary>
/// Base class of the normal and tutorial HUDs. A HUD is both a screen and a module of the run, which injects, shows and closes it.
/// </summary>
public abstract partial class IngameControllerBase<T>(IngameModel model)
    : GUIBaseScreenController<IngameModel, T>(model),
        IIngameController,
        IUpdateableModule
    where T : GUIIngameBase
{
    /// <summary>
    /// Used twice by ShowCounter: as the wait before the first number and as the time that 0 stays
    /// visible.
    /// </summary>
    private const float CounterMarginSeconds = 0.2f;
    private const float ReviveBannerSeconds = 2;

    [Inject]
    protected InGameData _gameData = null!;

    [Inject]
    protected ObjectiveEvents _objectiveEvents = null!;

    [Inject]
    protected AbilityEvents _abilityEvents = null!;

    protected readonly ScoreEvents _scoreEvents = EventLocator.Find<ScoreEvents>();
    private readonly BossEvents _bossEvents = EventLocator.Find<BossEvents>();
    protected readonly CharacterEvents _characterEvents = EventLocator.Find<CharacterEvents>();
    private readonly Dispatch _pauseEvent = new();
    private readonly Dispatch _gadgetClickedEvent = new();

    public Action? SkipIntroEvent { get; set; }
    public DispatchListener PauseEvent => _pauseEvent.GetDispatchListener();
    public DispatchListener GadgetClickedEvent => _gadgetClickedEvent.GetDispatchListener();

    protected IngameFields Row => _gui.Fields.DataRow;

    public void Init()
    {
        var mode = _gameData.GameMode;
        _objectives = mode.LevelData!.GetObjectives(mode.LevelDifficulty);
        // Decides whether SetScore creates floating labels: only in endless modes, or when the
        // first objective counts the action score.
        _needActionScoreTexts = mode.IsEndless() || _objectives[0, 0]?.Key == ObjectiveKeys.ActionScore;
    }

    /// <summary>
    /// Required by IUpdateableModule. The HUD changes through events, so there is nothing to do per
    /// frame here.
    /// </summary>
    public void OnUpdate(float deltaTime) { }

    void IModule.Destroy()
    {
        // Closing takes a few frames, in which the menus' backdrop already fills the window.
        SetActive(false);
        Close();
    }

    /// <summary>The back key pauses the run; it never closes the HUD.</summary>
    public override Task OnClose(object? sender)
    {
        // While the top bar is hidden, as in a cinematic, the back key does nothing.
        if (Row.Topbar.IsVisible())
            _pauseEvent.Raise();
        return Task.CompletedTask;
    }

    public abstract Task<bool> ShowPause(CharacterSkin skin, GmBase gameMode, UserData? userData);

    public abstract void EnableSkipIntro(bool isEnabled);

    /// <summary>
    /// Undoes both HideIngameHud and HideIngameHudForCinematic, except for BossHP and CarMode.
    /// Those depend on the state of the run and wait for their own events.
    /// </summary>
    public virtual void ShowIngameHud()
    {
        _gui.goAnim!.IsActive = true;
        SetVisible(true, Row.Topbar, Row.ScoreComponent, Row.SkillComponents, Row.ActionPoints, Row.StaminaTime);
    }

    /// <summary>
    /// Switches off the whole object and leaves the visibility of the single fields as it was.
    /// </summary>
    public virtual void HideIngameHud() => _gui.goAnim!.IsActive = false;

    public virtual void HideIngameHudForCinematic() =>
        SetVisible(false, Row.Topbar, Row.ScoreComponent, Row.SkillComponents, Row.ActionPoints, Row.StaminaTime, Row.BossHP, Row.CarMode);

    /// <summary>
    /// Passing false brings the three components back, but not the completion banner.
    /// </summary>
    public void ShowEndGameComponents(bool isEnded)
    {
        SetVisible(!isEnded, Row.ScoreComponent, Row.SkillComponents, Row.Topbar);
        if (isEnded)
            Row.ObjectiveCompleteComponent.SetVisible(false);
    }

    /// <summary>
    /// Uncancelled, it takes about 3.4 seconds: 0.2 of waiting, one second each for 3, 2 and 1, and
    /// 0.2 for 0.
    /// </summary>
    public async Task ShowCounter(Func<bool> isCancelled)
    {
        await Wait.RealSeconds(CounterMarginSeconds);
        Row.Counter.SetVisible(true);
        for (var seconds = 3; seconds >= 0 && !isCancelled(); seconds--)
        {
            Row.Counter.Set(seconds);
            var end = Clock.RealTime + (seconds > 0 ? 1 : CounterMarginSeconds);
            // Checks for cancellation during the wait too, so a cancelled countdown disappears
            // without finishing its current number.
            await Wait.Until(() => isCancelled() || Clock.RealTime >= end);
        }
        Row.Counter.SetVisible(false);
    }

    /// <summary>
    /// The banner is the same for every result.
    /// </summary>
    public void ShowReviveResult(ReviveResult result) => ShowBanner(Row.ReviveComponent, ReviveBannerSeconds);

    public void EnableTopbar(bool isEnabled) => Row.Topbar.SetVisible(isEnabled);

    public void EnablePause(bool isEnabled) => Row.OnPause.SetVisible(isEnabled);

    public void EnableScoreComponent(bool isEnabled) => Row.ScoreComponent.SetVisible(isEnabled);

    protected static void SetVisible(bool isVisible, params ReadOnlySpan<DataField> fields)
    {
        foreach (var field in fields)
            field.SetVisible(isVisible);
    }

    protected override void InitializeEx()
    {
        Row.OnPause.SetOnClick(_ => _pauseEvent.Raise());
        SetVisible(false, Row.Counter, Row.ReviveComponent, Row.SlotItems);
        InitObjectives();
        InitScore();
        InitAbilities();
        InitBoss();
    }

    /// <summary>
    /// Starts the banner without waiting for it; use ShowBannerAsync where the caller must know
    /// when it has gone.
    /// </summary>
    private static void ShowBanner(DataField banner, float seconds) => TaskRunner.Run(ShowBannerAsync(banner, seconds));

    private static async Task ShowBannerAsync(DataField banner, float seconds)
    {
        banner.SetVisible(true);
        await Wait.RealSeconds(seconds);
        banner.SetVisible(false);
    }
}
