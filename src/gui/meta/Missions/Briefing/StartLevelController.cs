/*
 * Drives the briefing from opening to the start of a run. InitializeEx schedules the ticks,
 * subscribes to events, wires the buttons and then lets RefreshGameMode choose which parts show
 * for an episode or an endless event. RefreshGameMode goes on to the episode's details and to
 * OnInventoryUpdated, which draws energy and auto run. Tick keeps the event timer and the energy
 * label moving until Destroy unschedules it.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record StartLevelModel(MyUserData UserData, GmBase GameMode) : IGUIModel;

/// <summary>The briefing: the last screen before a run of a level or of an endless event.</summary>
public partial class StartLevelController(StartLevelModel model)
    : GUIBaseTabScreenController<StartLevelModel, GUIStartLevel>(model),
        IUpdatable
{
    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly TimeService _timeService = ServiceLocator.Get<TimeService>();
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    private readonly Countdown _endCountdown = new();

    private StartLevelFields Fields => _gui.Fields.DataRow;
    private GmBase Mode => Model.GameMode;
    private MainNavigatorController Navigator => _guiService.MainNavigator;

    public void Tick(float dt)
    {
        if (Mode.IsTimerMode())
            RefreshTimer();
        TickEnergy(dt);
    }

    /// <summary>
    /// An episode returns to its level selection, and any other mode to the main menu. The button
    /// for changing the level uses this handler too.
    /// </summary>
    public override Task OnClose(object? sender) =>
        Guarded(() =>
            Mode is GmEpisode episode
                ? Navigator.ChangeNavigatorTab<SelectLevelController>(new SelectLevelModel(Model.UserData, episode))
                : Navigator.ChangeNavigatorTab<MainMenuController>(new MainMenuModel(Model.UserData))
        );

    public override Task Destroy()
    {
        // The tooltip is null when the mode had no energy currency at setup.
        _energyTooltip?.Close();
        _scheduler.Unschedule(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        _scheduler.Schedule(this);
        Listen(_userEvents.SelectedCharacterChanged, OnSelectCharacterChanged);
        Listen(_userEvents.InventoryUpdated, OnInventoryUpdated);
        Listen(_guiEvents.GameModeStarted, GameModeStarted);
        // Endless events are not stored as the last selected mode.
        if (!Mode.IsEndless())
            _guiService.SetLastSelectedGameMode(GUIService.MissionStartScreen, Mode);

        // Level data is required here for endless modes as well; the ! only quiets the compiler.
        _gui.Globe3D.Init(Mode.LevelData!);
        SetCharacter();
        Fields.FieldTraining_OnTopAgents.SetOnClickTask(OnTopAgents);
        Fields.OnPlay.SetOnClickTask(OnPlay);
        Fields.OnAutoRun.SetOnClickTask(OnAutoRun);
        Fields.Episode_OnChangeLevel.SetOnClickTask(OnClose);
        Fields.AgencyInfos.SetVisible(false);
        if (Mode.GetEnergyCurrency() is { } energy)
            _energyTooltip = ItemTooltip.Add(Fields.OnLevelEnergy, energy.ID);
        RefreshGameMode();
        // Neither this task nor the next is awaited, so the setup ends without waiting for the
        // leaderboard or the level-up display.
        TaskRunner.Run(Mode.RefreshLeaderboard(), MainThread.Scheduler);
        TaskRunner.Run(_guiService.HandleLevelUp(showLevelUp: true), MainThread.Scheduler);
    }

    private void RefreshGameMode()
    {
        // A closed endless event shows NoEventComponents in place of its endless parts. A closed
        // episode keeps its episode parts and loses only the play button and the environment.
        var (isOpen, isEndless) = (Mode.IsEnabledToPlay(), Mode.IsEndless());
        Fields.OnPlay.SetVisible(isOpen);
        Fields.EnvironmentComponent.SetVisible(isOpen);
        Fields.EndlessComponents.SetVisible(isEndless && isOpen);
        Fields.NoEventComponents.SetVisible(isEndless && !isOpen);
        Fields.EpisodeComponents.SetVisible(!isEndless);
        Fields.Episode_OnChangeLevel.SetVisible(!isEndless);
        Fields.EndsInTime.SetVisible(Mode.HasTime());

        // The energy cost takes the right side of the play button.
        Fields
            .OnPlayText.SceneObject?.Get<TextLabel>()
            ?.Horizontal = Mode.GetEnergyCurrency() != null ? HorizontalAlign.Left : HorizontalAlign.Center;
        if (Mode is GmEpisode episode)
            RefreshEpisode(episode);
        // Draws energy and auto run for the first time, as no inventory event has to occur on
        // opening.
        OnInventoryUpdated();
    }

    private void RefreshTimer()
    {
        // The difference turns negative once the end date has passed. The bar is then set to full
        // instead of asking the mode for its progress.
        var left = Mode.GetEndDate() - _timeService.GetServerTime();
        if (_endCountdown.Show(Fields.EndsInTimeValue, left))
            Fields.EndsInProgress.Set(left < TimeSpan.Zero ? 1f : Mode.GetProgress());
    }

    /// <summary>
    /// A character id of 0 means that the mode prescribes no agent, so the player may select one.
    /// </summary>
    private void SetCharacter() =>
        Fields.TopbarInfo.Set(
            new TopbarInfoDisplayModel(
                new TopBarCharacterLogic().GetTopBarCharacterSkin(Mode),
                needCharacterSelect: Mode.GetCharacterId() == 0
            )
        );

    private void OnSelectCharacterChanged(CharacterSkin previous, CharacterSkin current)
    {
        SetCharacter();
        // The new agent may have or lack the needed car, which also decides whether PLAY is
        // enabled.
        if (Mode is GmEpisode)
            RefreshCar();
    }

    private void GameModeStarted() => TaskRunner.Run(Navigator.GuiTabChanger.CloseActualTabAsync(), MainThread.Scheduler);

    private Task OnPlay(object sender) => Guarded(() => _guiService.StartGame(Model.UserData.Settings.SelectedCharacter, Mode));

    /// <summary>
    /// The ranking is for endless events only: with any other mode the cast throws.
    /// </summary>
    private Task OnTopAgents(object sender) =>
        Guarded(() =>
            Navigator.ChangeNavigatorTab<EndlessRankingController>(new EndlessRankingModel(Model.UserData, (GmEndlessEvent)Mode))
        );
}
