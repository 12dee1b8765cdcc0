/*
 * Builds the missions list once on opening and keeps the two energy displays current. InitializeEx
 * creates the game modes from the available episodes, sorts them and has AppendRow fill a row for
 * each, with SetLock adding the reason for a lock. Each row stores its mode, which the click
 * handlers get back through ModeOf. Energy is redrawn on inventory events and on an interval,
 * which Destroy unschedules. The rows themselves are not rebuilt while the tab is open.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record MainMenuModel(MyUserData UserData) : IGUIModel;

/// <summary>The missions tab, which lists the campaigns and the open spy missions. Unlocked episodes come first.</summary>
public class MainMenuController(MainMenuModel model) : GUIBaseTabScreenController<MainMenuModel, GUIMainMenu>(model), IIntervalUpdatable
{
    /// <summary>
    /// The number handed to GameModeList.Append, which selects the kind of row to add.
    /// </summary>
    private const int CampaignRow = 0;
    private const int SpyMissionRow = 2;
    private const int ClosingRow = 3;

    /// <summary>Energy refills with time, which raises no event.</summary>
    private const float EnergyCheckSeconds = 1;

    private static readonly TimeSpan EndingSoon = TimeSpan.FromHours(2);

    private readonly GameModeService _gameModeService = ServiceLocator.Get<GameModeService>();
    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();

    /// <summary>
    /// Starts empty, so Destroy can loop over it even before InitializeEx has filled it.
    /// </summary>
    private ToolTipHandler<TooltipModel, TooltipController>[] _energyTooltips = [];

    private MainMenuFields Fields => _gui.Fields.DataRow;

    /// <summary>
    /// The order of this sequence decides which energy takes the first display and which the
    /// second. The tooltips and RefreshEnergy both read it, so that icon, value and tooltip agree.
    /// </summary>
    private IEnumerable<CurrencyData> Energies => _balanceService.Currencies.Rows.Values.Where(currency => currency.IsEnergy());

    private IEnumerable<EpisodeData> AvailableEpisodes =>
        _balanceService.Episodes.Rows.Values.Where(episode => _balanceService.IsAvailable(episode.ID));

    /// <summary>Does nothing: the player leaves this tab only by switching tabs.</summary>
    public override Task OnClose(object? sender) => Task.CompletedTask;

    public void IntervalTick(float dt) => RefreshEnergy();

    public override Task Destroy()
    {
        Array.ForEach(_energyTooltips, tooltip => tooltip.Close());
        _scheduler.UnscheduleInterval(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        _guiService.SetLastSelectedGameMode(0, null);
        Fields.OnPuzzles.SetOnClickTask(OnPuzzles);

        _gui.GameModeList.Clear();
        // Spy missions go first, and the sort below is stable, so they stay ahead of campaigns
        // among the unlocked and among the locked. For example, a locked spy mission A, an
        // unlocked spy mission C and an unlocked campaign B come out as C, B, A.
        var episodes = CreateSpyMissions().Concat<GmEpisode>(CreateCampaigns());
        foreach (var mode in episodes.Where(mode => mode.IsAvailable()).OrderByDescending(mode => mode.IsUnlocked()))
            AppendRow(mode);
        // Two closing rows end the list, even if no episode was added.
        _gui.GameModeList.Append(ClosingRow);
        _gui.GameModeList.Append(ClosingRow);
        // Runs after the last Append so that the new rows are there when the mask is updated.
        _gui.Container.UpdateMask();

        Fields.TopbarInfo.Set(new TopbarInfoDisplayModel(Model.UserData.Settings.SelectedCharacter, needCharacterSelect: true));
        EventField[] energyPills = [Fields.OnLevelEnergy1, Fields.OnLevelEnergy2];
        // Zip stops at the shorter sequence: with a single energy the second pill gets no tooltip,
        // and a third energy gets no pill.
        _energyTooltips = [.. energyPills.Zip(Energies, (pill, energy) => ItemTooltip.Add(pill, energy.ID))];
        Listen(_userEvents.InventoryUpdated, RefreshEnergy);
        _scheduler.ScheduleInterval(EnergyCheckSeconds, this, isRealTimeUpdateable: true);
        RefreshEnergy();
    }

    private static GmBase? ModeOf(object button) => ((GUIButtonBase)button).GetRow<MainMenuGameMode>().GameMode;

    private IEnumerable<GmCampaign> CreateCampaigns() =>
        AvailableEpisodes.Where(episode => episode.IsCampaign()).Select(_gameModeService.CreateCampaign);

    /// <summary>
    /// OfType also drops nulls, so an episode without a current spy mission adds no row.
    /// </summary>
    private IEnumerable<GmSpyMission> CreateSpyMissions() =>
        AvailableEpisodes
            .Where(episode => episode.IsSpyMission())
            .Select(episode => _gameModeService.GetActualSpyMission(episode.ID))
            .OfType<GmSpyMission>();

    private void AppendRow(GmEpisode mode)
    {
        var (episode, isSpyMission) = (mode.EpisodeData!, mode is GmSpyMission);
        var row = _gui.GameModeList.Append(isSpyMission ? SpyMissionRow : CampaignRow);
        (row.ID, row.GameMode) = (episode.ID, mode);
        row.Description1.Set(isSpyMission ? LocalizationKeys.MAINMENU_SPYMISSIONTITLE1 : LocalizationKeys.MAINMENU_CAMPAIGNTITLE1);
        row.Description2.Set(isSpyMission ? LocalizationKeys.MAINMENU_SPYMISSIONTITLE2 : LocalizationKeys.MAINMENU_CAMPAIGNTITLE2);
        row.Title.Set(mode.GetTitle());
        row.Description.Set(_localizationService.GetLocalizationDescription(episode.ID));
        // The main texture is loaded only if the episode has no cover.
        row.Icon.Set(_guiService.LoadCover(episode) ?? _guiService.LoadSpriteAsset(mode.GetMainTextureBalanceData()));

        row.LeagueIcon.SetVisible(false);
        row.UserRank.SetVisible(false);
        row.TimeComponent.SetVisible(mode.HasTime());
        row.Time.Set(isSpyMission ? mode.GetRemainingTimeDescription() : "");
        // Exactly two hours left already counts as ending soon. A campaign is not flagged,
        // whatever time it has left.
        row.EndingSoonComponent.SetVisible(isSpyMission && mode.GetRemainingTime() <= EndingSoon);

        var energy = mode.GetEnergyCurrency();
        row.Energy.SetVisible(energy != null);
        row.EnergyIcon.Set(_guiService.LoadSpriteAsset(energy));
        row.OnStart.Set(GetStartTextId(episode));
        row.OnStart.SetOnClickTask(OnStart);
        SetLock(row, mode);
    }

    private string GetStartTextId(EpisodeData episode)
    {
        // If a stage has 30 stars, 0 collected gives START, 1 to 29 give CONTINUE and 30 gives
        // AGAIN. Zero is tested first, so a stage without any stars to collect reads START.
        var stars = Model.UserData.Progress.GetStageCollectedStars(episode);
        return stars == 0 ? LocalizationKeys.BUTTON_START
            : stars < Model.UserData.Progress.GetStageAllStars(episode) ? LocalizationKeys.BUTTON_CONTINUE
            : LocalizationKeys.BUTTON_AGAIN;
    }

    private void SetLock(MainMenuGameMode row, GmEpisode mode)
    {
        row.LockComponent.SetVisible(!mode.IsUnlocked());
        row.LockComponent.SetOnClickTask(OnLocked);
        row.LockLvl.Set(mode.GetUnlockLevel());
        row.LockLvlDesc.Set(LocalizationKeys.MAINMENU_UNLOCKRANK, mode.GetUnlockLevel());

        // One of the two lock reasons is shown, never both. A missing agent takes precedence, so a
        // player who lacks the agent and the level is told about the agent, here and in OnLocked.
        var (agent, lacksAgent) = (mode.GetCharacterId(), LacksAgent(mode));
        row.LockByLevel.SetVisible(!lacksAgent);
        row.LockByCharacter.SetVisible(lacksAgent);
        row.CampaignCharacter.SetVisible(agent != 0);
        // An id of 0 means that no agent is required, so there is no portrait or name to fill in.
        if (agent == 0)
            return;

        row.LockByCharacterDesc.Set(LocalizationKeys.MAINMENU_UNLOCKCHARACTER, _localizationService.GetLocalizationName(agent));
        var skin = Model.UserData.Inventory.GetCharaterSkin(agent);
        row.CampaignCharacter.Set(
            new CharacterDisplayModel(skin, Model.UserData, needTokens: false, needLevel: false, needCheckLock: false)
        );
    }

    /// <summary>False for a player who owns the required agent; only the player level can lock the episode then.</summary>
    private bool LacksAgent(GmBase mode) => mode.GetCharacterId() is not 0 and var agent && !Model.UserData.Inventory.HasItem(agent);

    private void RefreshEnergy()
    {
        (DataField Icon, DataField Value)[] slots =
        [
            (Fields.LevelEnergyIcon1, Fields.LevelEnergyValue1),
            (Fields.LevelEnergyIcon2, Fields.LevelEnergyValue2),
        ];
        // Pairs displays and energies by position and stops at the shorter side, so at most two
        // energies are drawn.
        foreach (var (slot, energy) in slots.Zip(Energies))
        {
            // The maximum is kept on the episodes, not on the currency, so the first episode in
            // SortedData that uses the energy supplies it. First throws if there is none, so each
            // energy shown here needs at least one episode.
            var max = _balanceService.Episodes.SortedData.First(episode => episode.EnergyReference == energy.ID).MaxEnergyValue;
            slot.Icon.Set(_guiService.LoadSpriteAsset(energy));
            slot.Value.Set($"{_userService.GetEnergy(energy.ID, max)}/{max}");
        }
    }

    /// <summary>
    /// An episode opens its level selection. Any other mode opens the agency tab, which gets null
    /// unless the mode is an endless event.
    /// </summary>
    private Task OnStart(object sender) =>
        ModeOf(sender) is GmEpisode episode
            ? _guiService.MainNavigator.ChangeNavigatorTab<SelectLevelController>(new SelectLevelModel(Model.UserData, episode))
            : _guiService.MainNavigator.ChangeNavigatorTab<AgencyController>(
                new AgencyModel(Model.UserData, ModeOf(sender) as GmEndlessEvent)
            );

    private Task OnLocked(object sender)
    {
        // AppendRow stores the mode in the row before SetLock wires this handler, so it is not
        // null here.
        var mode = ModeOf(sender)!;
        return LacksAgent(mode)
            ? _guiService.PopupText(LocalizationKeys.CHARACTERPRECONDITION, _localizationService.GetLocalizationName(mode.GetCharacterId()))
            : _guiService.PopupText(LocalizationKeys.USERLEVELPRECONDITION, mode.GetUnlockLevel());
    }

    private Task OnPuzzles(object sender) =>
        _guiService.MainNavigator.ChangeNavigatorTab<CollectionMaterialsController>(new CollectionMaterialsModel(Model.UserData));
}
