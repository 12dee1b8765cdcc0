/*
 * Opens the level selection for one episode and switches between its two difficulties and its
 * neighbouring episodes. InitializeEx fills the header, buttons and rewards, selects a tab, and
 * then starts the asynchronous opening work: a level-up first, then the completion sequence. The
 * mode in the model is the shared state: SelectTab writes the difficulty there, and the list is
 * rebuilt from it. Leaving sets _isClosed, which running continuations use to stop.
 */
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

/// <param name="GmEpisode">Shared with the briefing, which reads the difficulty and the level that this screen writes into it.</param>
public sealed record SelectLevelModel(MyUserData UserData, GmEpisode GmEpisode) : IGUIModel;

/// <summary>Lists an episode's levels on a normal and a hard tab, below the episode's star rewards.</summary>
public partial class SelectLevelController(SelectLevelModel model) : GUIBaseTabScreenController<SelectLevelModel, GUISelectLevel>(model)
{
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();

    /// <summary>Requests and animations can outlast the screen, so their continuations check this flag.</summary>
    private bool _isClosed;
    /// <summary>
    /// Null until InitializeEx has started the work, so HasFinishedOpening is false before then.
    /// </summary>
    private Task? _openingWork;

    /// <summary>True once a due level-up, the completion sequence and the claim of a due reward have ended.</summary>
    public bool HasFinishedOpening => _openingWork?.IsCompleted == true;

    private SelectLevelFields Fields => _gui.Fields.DataRow;
    private GmEpisode Mode => Model.GmEpisode;
    /// <summary>
    /// The mode must have an episode before this screen is opened.
    /// </summary>
    private EpisodeData Episode => Mode.EpisodeData!;
    private UserProgress Progress => Model.UserData.Progress;

    /// <summary>
    /// Requires stars of no particular number, just completion of every normal level in the mode's
    /// list.
    /// </summary>
    public bool HardModeUnlocked() => Mode.LevelDatas.All(level => Progress.IsLevelCompleted(LevelDifficulty.Normal, Episode.ID, level.ID));

    public bool HardLevelCompleted() => Mode.LevelDatas.Any(level => Progress.IsLevelCompleted(LevelDifficulty.Hard, Episode.ID, level.ID));

    public override Task OnClose(object? sender) =>
        _guiService.MainNavigator.ChangeNavigatorTab<MainMenuController>(new MainMenuModel(Model.UserData));

    public override Task OnReactivate()
    {
        _userEvents.EnergyCurrencyChanged.Raise(Mode);
        return base.OnReactivate();
    }

    /// <summary>
    /// Sets the flag before the base class closes the screen, so that work resuming during the
    /// closing already sees it.
    /// </summary>
    public override Task CloseAsync()
    {
        _isClosed = true;
        return base.CloseAsync();
    }

    protected override void InitializeEx()
    {
        _guiService.SetLastSelectedGameMode(GUIService.LevelSelectionScreen, Mode);
        Fields.Title.Set(Mode.GetTitle());
        Fields.ChapterName.Set(_localizationService.GetLocalizationName(Episode.ID));
        Fields.TopbarInfo.Set(
            new TopbarInfoDisplayModel(
                new TopBarCharacterLogic().GetTopBarCharacterSkin(Mode),
                needCharacterSelect: Mode.GetCharacterId() == 0
            )
        );
        InitButtons();
        InitTestControls();
        // Must precede the opening work, which clears the just completed level that this call
        // reads.
        SetRewards();

        // Kept before the tab is selected, because SelectTab overwrites the mode's difficulty.
        // After the last normal level the hard tab may open, yet the sequence still has to know
        // that a normal level was played.
        var playedDifficulty = Mode.LevelDifficulty;
        // Shows 1 from the unlocking of hard mode until the first hard level is completed,
        // otherwise 0.
        Fields.HardButtonBadge.Set(new BadgeModel(HardModeUnlocked() && !HardLevelCompleted() ? 1 : 0));
        SelectAppropriteTab(HardModeUnlocked());
        _userEvents.EnergyCurrencyChanged.Raise(Mode);
        // The task is kept as well as run, since HasFinishedOpening reports on it.
        TaskRunner.Run(_openingWork = InitializeExAsync(playedDifficulty), MainThread.Scheduler);
    }

    /// <summary>
    /// The level-up is awaited first, so that its display and the completion sequence do not
    /// overlap.
    /// </summary>
    private async Task InitializeExAsync(LevelDifficulty playedDifficulty)
    {
        await _guiService.HandleLevelUp(showLevelUp: true);
        await ShowJustCompleted(playedDifficulty);
    }

    private void InitButtons()
    {
        Fields.OnBack.SetOnClickTask(OnClose);
        Fields.OnNormalMode.SetStateCheck(false);
        Fields.OnNormalMode.SetOnClick(OnNormalMode);
        Fields.OnHardMode.SetStateCheck(false);
        Fields.OnHardMode.SetOnClick(OnHardMode);
        Fields.OnPreviousEpisode.SetOnClickTask(OnPreviousEpisode);
        // Episodes outside the story have no neighbours to turn to, so both arrows are hidden.
        Fields.OnPreviousEpisode.SetVisible(Episode.IsStory());
        Fields.OnNextEpisode.SetOnClickTask(OnNextEpisode);
        Fields.OnNextEpisode.SetVisible(Episode.IsStory());
    }

    private void OnNormalMode(object sender) => SelectTab(LevelDifficulty.Normal);

    private void OnHardMode(object sender) => SelectTab(LevelDifficulty.Hard);

    /// <summary>
    /// Once hard mode is unlocked, the screen opens on the hard tab even if the mode holds normal.
    /// </summary>
    private void SelectAppropriteTab(bool isHardUnlocked) => SelectTab(isHardUnlocked ? LevelDifficulty.Hard : Mode.LevelDifficulty);

    /// <summary>
    /// The order matters: the list is built from the mode's difficulty, and the scrolling needs the
    /// finished rows.
    /// </summary>
    private void SelectTab(LevelDifficulty difficulty)
    {
        var isHard = difficulty == LevelDifficulty.Hard;
        Fields.OnNormalMode.SetState(isHard ? ButtonState.Normal : ButtonState.Selected);
        Fields.OnHardMode.SetState(isHard ? ButtonState.Selected : ButtonState.Normal);
        Mode.LevelDifficulty = difficulty;
        RefreshLevels();
        ScrollToNextLevel();
    }

    private Task OnPreviousEpisode(object sender) => OpenStory(_balanceService.Episodes.GetPrevious(Episode));

    private Task OnNextEpisode(object sender) => OpenStory(_balanceService.Episodes.GetNext(Episode));

    /// <summary>
    /// A missing neighbour or one outside the story leaves the current screen open.
    /// </summary>
    private async Task OpenStory(EpisodeData? episode)
    {
        if (episode?.IsStory() != true)
            return;

        // The navigator ignores a change to the tab that is already open.
        var navigator = _guiService.MainNavigator;
        await navigator.GuiTabChanger.CloseActualTabAsync();
        // Starts on normal; the new screen moves to the hard tab itself if that episode's normal
        // levels are all completed.
        GmStory story = new(episode, Progress.GetLastLevelInEpisode(episode, LevelDifficulty.Normal), LevelDifficulty.Normal);
        await navigator.ChangeNavigatorTab<SelectLevelController>(new SelectLevelModel(Model.UserData, story));
    }
}
