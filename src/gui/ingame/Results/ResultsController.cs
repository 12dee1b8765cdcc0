/*
 * Runs the result screen of a level. InitializeEx fills the static parts and starts PlayIntro,
 * which hides the animated parts, reveals them in turn, may ask for a rating and then presents the
 * rewards. The buttons are bound only when the intro ends, whether it succeeded or not. A pressed
 * button goes through Respond in the base class, which records the choice and completes the task.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Util;
using Korvat.Utils;
using Talvo.Balance.Data;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo.GUI;

/// <summary>The result of a level: counts up the score, awards the stars, lists the rewards and offers the next level.</summary>
public class ResultsController(ResultsModel model) : ResultsControllerBase<ResultsModel, GUIResults>(model)
{
    /// <summary>
    /// A winning spree needs at least this many plays in the session and a star average above, not
    /// equal to, the next constant.
    /// </summary>
    private const int WinningSpreeResults = 4;
    private const float WinningSpreeAverage = 2;

    /// <summary>
    /// The groups are listed in this order. Collected suitcase content is absent because
    /// ShowRewards presents it separately.
    /// </summary>
    private static readonly InventoryChangeType[] ListedRewards =
    [
        InventoryChangeType.LevelReward,
        InventoryChangeType.DropChance,
        InventoryChangeType.FirstLevelReward,
    ];

    /// <summary>The level that was played; the mode may have advanced to the next.</summary>
    private LevelData _actualLevel = null!;
    /// <summary>
    /// Null if no level follows; the next button is then hidden and its energy set to 0.
    /// </summary>
    private LevelData? _nextLevel;

    protected override ResultsFieldsBase SharedFields => Fields;
    protected override (DataModel<RewardItemList>, GUIContainer) Rewards => (_gui.ItemList, _gui.Container);
    protected override (IGameResult, string) BonusSource => (Result, ServerEndpoints.COMPLETE_LEVEL);

    private ResultsFields Fields => _gui.Fields.DataRow;
    private GameResult Result => Model.GameResult;
    private GmEpisode Episode => Result.GmEpisode;

    /// <summary>
    /// Reads the stars from the player's progress and not from this run, so a defeat does not by
    /// itself block the way past a level that already has a star.
    /// </summary>
    private bool CanPlayNext =>
        _nextLevel != null && _userService.Me.Progress.GetLevelStars(Episode.LevelDifficulty, Episode.EpisodeData!.ID, _actualLevel.ID) > 0;

    protected override void InitializeEx()
    {
        base.InitializeEx();
        _actualLevel = Result.LevelData;
        _nextLevel = Episode.GetLevelAfter(_actualLevel);
        ShowAgent(Result.CharacterSkinID);
        ShowObjectives();
        // Must follow ShowAgent and ShowObjectives, because it overwrites the icon and the title
        // that they set.
        if (!Result.Win)
            ShowDefeat();
        Fields.NextButtons.SetVisible(CanPlayNext);
        Fields.AgainButton.SetVisible(!CanPlayNext);
        Fields.EnergyIcon.Set(_guiService.LoadSpriteAsset(Episode.GetEnergyCurrency()));
        Fields.NextEnergy.Set(_nextLevel?.GetEnergy(Episode.LevelDifficulty) ?? 0);
        Fields.AgainEnergy.Set(_actualLevel.GetEnergy(Episode.LevelDifficulty));
        // Not awaited, so initialization returns while the intro plays. PlayIntro runs up to its
        // first await within this call, so the animated fields are already hidden when it returns.
        TaskRunner.Run(PlayIntro());
    }

    private async Task ShowRewards(InventoryChanges changes)
    {
        var groups = changes.SeparatedChangedItems;
        // A type without changes adds nothing. ListRewards sums repeated items, so 50 of an item
        // as level reward and 20 as drop give one card with 70.
        ListRewards(ListedRewards.SelectMany(type => groups.GetValueOrDefault(type) ?? []));
        // This also presents a level-up, even if the run collected no suitcase.
        await _guiService.ShowRewardAsync(
            changes.Id,
            groups.GetValueOrDefault(InventoryChangeType.CollectedBoxContent),
            _localizationService.Localize(LocalizationKeys.RESULTS_SUITCASE)
        );
        // Announces hard mode only after the last level on normal difficulty, and only if the
        // changes contain a first-time reward, so a replay without one stays silent.
        if (
            groups.ContainsKey(InventoryChangeType.FirstLevelReward)
            && Episode.LevelDifficulty == LevelDifficulty.Normal
            && Episode.IsLastLevel(_actualLevel)
        )
            await _guiService.PopupText(LocalizationKeys.HARDMODE_UNLOCKED);
    }

    private void ShowDefeat()
    {
        Fields.Episode_Title.Set(_localizationService.Localize(LocalizationKeys.RESULTS_LOST));
        Fields.CharacterIcon.SetSingleValue(_guiService.LoadSprite(CharacterData.GetData(Result.CharacterSkinID)?.DisappointedSpriteData));
    }

    private void ShowObjectives()
    {
        var objectives = _actualLevel.GetObjectives(Episode.LevelDifficulty);
        var first = objectives[0, 0];
        Fields.Episode_Title.Set(
            _localizationService.Format(LocalizationKeys.EPISODEMISSON, Episode.GetTitle(), Episode.GetLevelIndex(_actualLevel.ID) + 1)
        );
        Fields.Episode_ObjectivesDescription.Set(first.GetDescription(needEnvironment: false));
        Fields.Episode_ObjectivesIcon.SetSingleValue(first is null ? null : _guiService.LoadSpriteAsset(first.ID));
        ShowTarget(objectives[0, 0], Fields.Episode_Objectives1, Fields.Episode_Objective1);
        ShowTarget(objectives[0, 1], Fields.Episode_Objectives2, Fields.Episode_Objective2);
        ShowTarget(objectives[0, 2], Fields.Episode_Objectives3, Fields.Episode_Objective3);

        // The exact field gets null without an objective, while the truncated one gets 0; a target
        // of 12.7 is written there as 12.
        static void ShowTarget(Objective? objective, DataField exact, DataField truncated)
        {
            exact.SetSingleValue(objective?.Value);
            truncated.Set(FormatUtil.FormatNumber((int)(objective?.Value ?? 0), shorten: false));
        }
    }

    private async Task PlayIntro()
    {
        DataField[] stars = [Fields.Episode_Star1, Fields.Episode_Star2, Fields.Episode_Star3];
        try
        {
            Hide([Fields.CollectedPoints, Fields.Episode_StarsComponent, .. stars, Fields.ItemComponents, Fields.ButtonsComponent]);
            await IntroStep();
            (Result.Win ? _gui.VictorySound : _gui.DefeatSound).Play();
            Fields.CollectedPoints.Set("0");
            Fields.CollectedPoints.SetVisible(true);
            // A score below 1 skips the counting and leaves the "0" set above.
            if (Result.Score >= 1)
                await CountUp(Fields.CollectedPoints, Result.Score);
            // The array is in star order, so a result of 2 reveals the first two stars and the
            // third stays hidden.
            await Reveal([Fields.Episode_StarsComponent, .. stars.Take(Result.Stars)]);
            // Must come before FindRateMeOccasion, which reads the session's star average and
            // would otherwise miss this run.
            _userService.Me.AddStarsToCurrentSession(Result.Stars);
            // The back key can close the screen during the intro, and no popup may follow it then.
            if (IsActive() && FindRateMeOccasion() is { } occasion)
                await _guiEvents.ShowRateMe.RaiseAsync(occasion);
            await Reveal(Fields.ItemComponents);
            if (IsActive() && Result.InventoryChanges is { } changes)
                await ShowRewards(changes);
        }
        finally
        {
            // Runs after a failure too, so the player is not stuck without buttons. OnNext is
            // bound here because EndIntro knows only the shared buttons.
            EndIntro();
            Fields.OnNext.SetOnClickTask(OnNext);
        }
    }

    /// <summary>
    /// Returns null if there is no reason to ask. A boss win takes precedence over a spree; with 4
    /// plays, an average of 2.25 qualifies and exactly 2 does not.
    /// </summary>
    private RateMeSwitch? FindRateMeOccasion()
    {
        var me = _userService.Me;
        if (_actualLevel.BossDefeated && Result.Win)
            return RateMeSwitch.AfterBossWin;
        return me.CurrentSessionPlayCount >= WinningSpreeResults && me.GetSessionStarsAverage() > WinningSpreeAverage
            ? RateMeSwitch.WinningSpree
            : null;
    }

    private Task OnNext(object sender) => Respond(ResultEndType.Next);
}
