/*
 * Builds the rows of the open tab and handles clicks on them. RefreshLevels appends a row per
 * level and a closing row, and SetLevelField fills each level's row from the user's progress and
 * the mode's difficulty. Scrolling and the completion sequence then look rows up by level, so they
 * depend on the rows being up to date. A click either explains why the level is locked or stores
 * the choice, writes it into the shared mode and opens the briefing.
 */
using Korvat.GUIEngine.Components;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Objectives;

namespace Talvo.GUI;

/// <content>The list of levels.</content>
public partial class SelectLevelController
{
    private const int LevelRow = 0;
    private const int BossRow = 1;
    private const int ClosingRow = 2;
    private const int MaxStars = 3;

    /// <summary>The number of rows above the one that the list scrolls to.</summary>
    private const int LeadingRows = 2;

    /// <summary>
    /// Falls back to the first row when no row is active, for example when the episode's stage is
    /// not enabled.
    /// </summary>
    public LevelFields GetActiveLevelField() => _gui.LevelFields.FirstOrDefault(row => row.IsActive) ?? _gui.LevelFields[0];

    /// <summary>Returns null while the other difficulty's tab is open.</summary>
    public LevelFields? GetLevelField(LevelData level, LevelDifficulty difficulty) =>
        _gui.LevelFields.FirstOrDefault(row => row.LevelData?.ID == level.ID && row.LevelDifficulty == difficulty);

    public bool IsLastLevel(LevelData level) => Mode.IsLastLevel(level);

    /// <summary>
    /// Leaves two rows above the target: index 5 scrolls to 3, and index 1 is held at 0. An ID
    /// without a row is ignored; the closing row cannot match, since its level is null.
    /// </summary>
    public void ScrollListToLevel(uint levelId)
    {
        if (_gui.LevelFields.FirstOrDefault(row => row.LevelData?.ID == levelId) is { } row)
            _gui.LevelScrollist.ScrollToRecordY(Math.Max(0, row.Index - LeadingRows));
    }

    /// <summary>
    /// Scrolls to the level to play next. If all levels are completed, scrolls to the one that was just
    /// played, or to the first one without all stars.
    /// </summary>
    private void ScrollToNextLevel()
    {
        var next = GetActiveLevelField().LevelData!;
        // The active row can have stars only if it is the last level, so stars here mean that
        // there is no unplayed level to go to.
        if (StarsOf(next) > 0)
            next = Mode.JustCompletedLevelData?.LevelData ?? Mode.LevelDatas.FirstOrDefault(level => StarsOf(level) < MaxStars) ?? next;
        ScrollListToLevel(next.ID);
    }

    private int StarsOf(LevelData level) => Progress.GetLevelStars(Mode.LevelDifficulty, Episode.ID, level.ID);

    /// <summary>
    /// Rebuilds the whole list for the mode's current difficulty, so rows fetched earlier should be
    /// looked up again afterwards.
    /// </summary>
    private void RefreshLevels()
    {
        _gui.LevelFields.Clear();
        foreach (var (index, level) in Mode.LevelDatas.Index())
        {
            // The row is appended before it is filled, because SetLevelField finds it by the
            // level's index.
            _gui.LevelFields.Append(level.BossReference != 0 ? BossRow : LevelRow);
            SetLevelField(index, level);
        }

        _gui.LevelFields.Append(ClosingRow);
        _gui.Container.UpdateMask();
    }

    private void SetLevelField(int index, LevelData level)
    {
        var (row, difficulty, stars) = (_gui.LevelFields[index], Mode.LevelDifficulty, StarsOf(level));
        (row.Index, row.LevelData, row.LevelDifficulty) = (index, level, difficulty);
        row.IsEnabledToPlay = Progress.IsEnabledLevel(Episode, difficulty, level) && Progress.IsStageEnabled(difficulty, Episode);
        // The last level stays active even with stars, so a finished episode still has an active
        // row.
        row.IsActive = row.IsEnabledToPlay && (stars == 0 || IsLastLevel(level));

        row.Level.Set($"{index + 1}.");
        // Both buttons share one handler, which decides by IsEnabledToPlay.
        row.OnStart.SetOnClickTask(OnStart);
        row.OnLocked.SetOnClickTask(OnStart);
        row.SetStars(stars);
        row.EnvironmentIcon.Set(_guiService.LoadPoster(level));
        // Without a first objective, or with one whose ID is 0, the icon and description are not
        // set. A locked level shows its icon but hides the description behind a general text.
        if (level.GetObjectives(difficulty)[0, 0] is { ID: not 0 } objective)
        {
            row.ObjectiveIcon.Set(_guiService.LoadSpriteAsset(objective.ID));
            row.ObjectiveDescription.Set(
                row.IsEnabledToPlay
                    ? objective.GetDescription(needEnvironment: false)
                    : _localizationService.Localize(LocalizationKeys.MISSION_CLASSIFIED)
            );
        }

        LevelRewardCards.SetFirstReward(row.FirstRewardComponent, row.FirstRewardIcon, level, difficulty, showsAmount: false);
        LevelRewardCards.SetDropChance(row.DropChanceComponent, row.DropChanceIcon, level, difficulty);
        if (level.BossReference != 0)
            row.BossIcon.Set(_guiService.LoadSpriteAsset(level.BossReference));

        // Exactly one of the three looks is visible, since an active row is also enabled. An
        // enabled level without stars shows Active; one with stars that is not the last shows
        // Unlocked.
        row.Locked.SetVisible(!row.IsEnabledToPlay);
        row.Active.SetVisible(row.IsActive);
        row.Unlocked.SetVisible(row.IsEnabledToPlay && !row.IsActive);
    }

    private async Task OnStart(object sender)
    {
        var row = ((GUIButtonBase)sender).GetRow<LevelFields>();
        if (!row.IsEnabledToPlay)
        {
            var needsNormalStars = row.LevelDifficulty == LevelDifficulty.Hard && !Progress.IsStageCompleted(row.LevelDifficulty, Episode);
            var reason = needsNormalStars ? LocalizationKeys.HARDMODEPRECONDITION : LocalizationKeys.PREVLEVELPRECONDITION;
            await _guiService.PopupText(reason);
            return;
        }

        // The screen can close while the setting is being saved; the check below then keeps it
        // from opening the briefing.
        await Model.UserData.Settings.SetSelectedLevel(row.LevelData!.ID);
        if (!_isClosed)
            OnLevelSelected(row.LevelDifficulty, row.LevelData);
    }

    /// <summary>
    /// Starts the tab change without awaiting it, so the click's task can end before the change
    /// does.
    /// </summary>
    private void OnLevelSelected(LevelDifficulty difficulty, LevelData level) =>
        TaskRunner.Run(OnLevelSelectedAsync(difficulty, level), MainThread.Scheduler);

    private Task OnLevelSelectedAsync(LevelDifficulty difficulty, LevelData level)
    {
        // The mode must hold the choice before the tab changes, because the briefing's model
        // carries the mode and no separate level.
        Mode.LevelDifficulty = difficulty;
        Mode.SelectLevel(level);
        return _guiService.MainNavigator.ChangeNavigatorTab<StartLevelController>(new StartLevelModel(Model.UserData, Mode));
    }
}
