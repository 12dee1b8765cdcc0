/*
 * Starts six detached runs in turn and takes pictures of the HUD and of the popups that open over
 * them. Each run's method calls Start, which sets _run, then brings about the states by raising
 * game events, calling controllers or tapping, and destroys the run before the next one starts.
 * Hud and the pause helpers read _run, so they may be used only between Start and Destroy. The
 * selected character, the skill levels and the amount of diamonds are changed for some pictures
 * and put back afterwards.
 */
using Korvat.Core;
using Korvat.Localization;
using Stage;
using Talvo.Balance;
using Talvo.Bosses;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Score;
using static Talvo.Player.UserSettings;
using static Talvo.Tutorials.IngameTutorialStep;

namespace Talvo.Automation.Tours;

/// <summary>The HUD in each environment and mode, and the popups that open over a run.</summary>
internal sealed class RunTour : ScreenTour
{
    private const float Moment = 0.5f;

    /// <summary>The duration of the game's loading screen, during which the textures are uploaded.</summary>
    private const float LoadingSeconds = 1;

    /// <summary>
    /// Replaced by each Start. After Destroy it still refers to the destroyed run until the next
    /// Start.
    /// </summary>
    private GameLogicBase _run = null!;

    /// <summary>
    /// For the runs with the normal HUD. ShowTutorial casts the controller to
    /// IngameTutorialController instead.
    /// </summary>
    private IngameController Hud => (IngameController)_run._ingameController;

    protected override async Task Run()
    {
        var game = ServiceLocator.Get<GameService>();
        // Stays off for all the runs and is turned on again before the return to the hub, where
        // the next tour starts.
        game.EnableGUIMood(false);
        await ShowLevel();
        await ShowFlight();
        await ShowRide();
        await ShowJungle();
        await ShowPigeons();
        await ShowTutorial();
        game.EnableGUIMood(true);
        await Gui.MainNavigator.OnAgency(this);
    }

    private async Task ShowLevel()
    {
        var balance = ServiceLocator.Get<BalanceService>();
        var campaign = balance.Episodes.Get(balance.GetEpisodeCampaignID);
        var level = new GmCampaign(campaign, balance.Levels[campaign.LevelReferences[0]], LevelDifficulty.Normal);
        // The change is applied to the run's data as it starts, and the limit of 90 makes this a
        // timed level.
        await Start(level, CharacterSkinType.Dravel1, data => data.LevelData.Time = 90);
        await Show<GUIIngame>("timed", Moment);
        // Reports a distance beyond the first objective without flying it: an objective of 1000
        // gets 1600.
        EventLocator.Find<Character.CharacterEvents>().DistanceTaken.Raise(level.GetFirstObjectiveValue() * 1.6f);
        await Show<GUIIngame>("level", Moment);
        await ShowPauseWithOneSkill();
        _run.Destroy();
    }

    private async Task ShowFlight()
    {
        var mode = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!;
        // Awaited before Start, so that the run begins with the leaderboard already loaded.
        await mode.RefreshLeaderboard();
        await Start(mode, CharacterSkinType.Rennik2);
        EventLocator.Find<Character.CharacterEvents>().DistanceTaken.Raise(500_000);
        await Show<GUIIngame>("endless", Moment);
        await Tap("OnBackground");
        await Show<GUIIngame>("flight");
        await ShowPause("endless");
        // ShowPause ends by resuming the run, so this short wait catches the countdown that
        // follows. A longer one could miss it.
        await Show<GUIIngame>("countdown", 0.8f);
        _run.Destroy();
    }

    private async Task ShowRide()
    {
        // The side must be set before Start for the HUD to be built with it. It is changed to the
        // right as soon as the run exists, so that later runs don't inherit the left.
        GameState.Me.Settings.ControlType = ControlPosition.LeftSide;
        await Start(FreeRuns.Endless(GameEnvironmentType.Washington), CharacterSkinType.Rennik1);
        GameState.Me.Settings.ControlType = ControlPosition.RightSide;
        Hud.DisableObjectiveDisplay();
        await Show<GUIIngame>("capital-left-hand", Moment);
        _run._character.VehicleMode!();
        // The switch to the vehicle takes a while, and the boosters are to appear over the car.
        await Until(_run._character.IsVehicleMode);
        var score = EventLocator.Find<ScoreEvents>();
        score.ScoreBoosterAvailalbe.Raise(250, 1);
        score.DistanceBoosterAvailalbe.Raise(1200, 1);
        await Show<GUIIngame>("car");
        _run.Destroy();
    }

    private async Task ShowJungle()
    {
        await Start(FreeRuns.Endless(GameEnvironmentType.Mayan), CharacterSkinType.Yarla1);
        Hud.DisableObjectiveDisplay();
        await Show<GUIIngame>("jungle");
        _run.PauseTutorial();
        await ShowRevive("video", canWatchVideo: true);
        await ShowRevive("no-video", canWatchVideo: false);
        var diamonds = GameState.Me.Inventory.GetItem(ServiceLocator.Get<BalanceService>().GetHardCurrencyId)!;
        var owned = diamonds.Amount;
        // Two diamonds are too few for the revive, which gives the "too-poor" state. The real
        // amount is put back right after the picture.
        diamonds.Set(2);
        await ShowRevive("too-poor", canWatchVideo: true);
        diamonds.Set(owned);

        // The boss display is driven by events alone: the fight starts, health falls to 70 and
        // then 25 percent, and the boss is defeated. The start must come first and the defeat
        // last.
        EventLocator.Find<BossEvents>().BossFightStarted.Raise(default);
        EventLocator.Find<BossEvents>().BossHealtUpdatePercent.Raise(0.7f);
        // Not awaited, because the picture has to be taken while the pigeon is active.
        _ = Hud.ActivateBossPigeon(default);
        await Show<GUIIngame>("boss", Moment);
        EventLocator.Find<BossEvents>().BossHealtUpdatePercent.Raise(0.25f);
        await Show<GUIIngame>("boss-almost-beaten", Moment);
        EventLocator.Find<BossEvents>().BossDefeated.Raise(default);
        Hud.HideIngameHudForCinematic();
        await Show<GUIIngame>("cinematic", Moment);
        _run.Destroy();
    }

    private async Task ShowPigeons()
    {
        await Start(FreeRuns.Endless(GameEnvironmentType.Venice), CharacterSkinType.Dravel1);
        Hud.DisableObjectiveDisplay();
        // Empties the lanes first, so that the placed pigeons are what the character meets.
        _run.ClearLanes();
        foreach (var pigeon in _run._gameData.LevelData.PigeonProvider.GetAll())
        {
            var pickup = _run.Place(pigeon.LaneObjectName!, ahead: 9);
            // Either condition means that the pickup is gone from the lane, so the picture shows
            // the effect and not the object.
            await Until(() => pickup.NeedDespawn || !pickup.SceneObject.IsActive);
            await Show<GUIIngame>($"{pigeon.Type}", 1.1f);
        }
        await Show<GUIIngame>("pigeon-timer", 2);
        _run.Destroy();
    }

    private async Task ShowTutorial()
    {
        // The factory makes the run's controller an IngameTutorialController, on which the cast
        // below depends.
        await Start(
            FreeRuns.Endless(GameEnvironmentType.Washington),
            CharacterSkinType.Dravel1,
            data => data.InGameControllerFactory = new(isTutorial: true)
        );
        _run.PauseTutorial();
        _run._ingameController.HideIngameHudForCinematic();
        ((IngameTutorialController)_run._ingameController).DisableObjectiveDisplay();
        _run.ShowGadgetDisplay(true);
        await Show<GUIIngameTutorial>("gadget", Moment);

        var text = ServiceLocator.Get<LocalizationService>().Localize("AbilityTutorial_Vacuum");
        var popup = new IngameTutorialPopupController(new(1, text, autoClose: false));
        await popup.ShowAsync(alignZpos: true);
        await Show<GUIIngameTutorialPopup>("dialog");
        // Skips the first enum value. The number passed with the text cycles through 1 to 3: input
        // 1 gives 2, input 2 gives 3 and input 3 gives 1.
        foreach (var input in Enum.GetValues<Input>()[1..])
        {
            popup.SetDialog([((int)input % 3 + 1, text)], autoHide: true);
            popup.SetInputAnim(input);
            await Show<GUIIngameTutorialPopup>($"{input}", Moment);
        }
        // The popup was opened here and not by the run, so it is closed here before the run is
        // destroyed.
        await popup.CloseAsync();
        _run.Destroy();
    }

    private async Task ShowPause(string state)
    {
        // Goes as far as the question whether to leave, answers no, and resumes, so that the run
        // survives. Waiting for the pause view to close lets the caller take its next picture
        // without it.
        await Tap("OnPause");
        await Show<GUIPause>(state, Moment);
        await Tap("OnMainMenu");
        await Show<GUIYesNoPopup>($"over-pause-{state}", Moment);
        await Tap("OnNo");
        await Tap("OnResume");
        await Closed<GUIPause>();
    }

    /// <summary>Shows the pause screen with all but one of the agent's skills locked, as for a new agent.</summary>
    private async Task ShowPauseWithOneSkill()
    {
        // Stores the levels before any is changed. A skill at index 3 goes to -1, which locks it,
        // and back to 3 after the picture.
        var others = _run._gameData.CharacterSkin.Abilities.Skip(1).ToDictionary(skill => skill, skill => skill.CurrentLevelIndex);
        foreach (var skill in others.Keys)
            skill.SetLevel(-1);
        await ShowPause("level-one-skill");
        foreach (var (skill, level) in others)
            skill.SetLevel(level);
    }

    private async Task ShowRevive(string state, bool canWatchVideo)
    {
        var item = ServiceLocator.Get<InventoryService>().GetReviveItem(0);
        var revive = new ReviveController(new(GameState.Me, new(0, true, canWatchVideo), item));
        // Shown and closed through the controller, with no button tapped, so that no revive is
        // bought or video started.
        await revive.ShowAsync(alignZpos: true);
        await Show<GUIRevive>(state, Moment);
        await revive.CloseAsync();
    }

    private async Task Start(GmBase mode, CharacterSkinType agent, Action<InGameData>? change = null)
    {
        // The agent must be in the inventory. It is selected only while the run is being loaded
        // and built, and the player's own selection returns at the end. The loading screen covers
        // the work: ReadAhead requests the assets, the wait gives them time to upload, and only
        // then does the run start.
        await Wait.NextFrame;
        var settings = GameState.Me.Settings;
        var selected = settings.SelectedCharacter;
        settings.SelectedCharacter = GameState.Me.Inventory.GetCharaterSkin((uint)agent)!;
        await Gui.ShowLoadingController(mode.EnvironmentData!);
        GameDataBuilder.GetBuilder().GameMode(mode).Character((uint)agent).ReadAhead();
        await Wait.RealSeconds(LoadingSeconds);
        // The fixed seed keeps the runs repeatable from one tour to the next.
        _run = await FreeRuns.StartDetached(seed: 1, change, mode);
        await Gui.CloseLoadingController();
        settings.SelectedCharacter = selected;
    }
}
