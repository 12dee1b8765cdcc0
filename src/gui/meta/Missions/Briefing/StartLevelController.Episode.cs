/*
 * Fills the briefing with one level's title, best score, stars, objectives, environment and
 * rewards. RefreshEpisode is the entry, which RefreshGameMode calls for a GmEpisode, and it hands
 * parts of the work to SetObjectives and SetEnvironment. RefreshCar belongs to that path but also
 * runs alone when the selected character changes, because another agent can change the result of
 * the car check. It reads the level from Mode, so Mode.LevelData must be set.
 */
using Korvat.GUIEngine;
using Korvat.Util;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.Objectives;
using VehicleClassData = Talvo.Data.VehicleClassData;

namespace Talvo.GUI;

/// <content>The details of an episode's level.</content>
public partial class StartLevelController
{
    private void RefreshEpisode(GmEpisode mode)
    {
        var (level, difficulty) = (mode.LevelData!, mode.LevelDifficulty);
        // The shown number is one above the index, so index 0 reads as level 1.
        var number = mode.GetLevelIndex(level.ID) + 1;
        var difficultyName = difficulty == LevelDifficulty.Hard ? LocalizationKeys.HARDDIFFICULTY : LocalizationKeys.NORMALDIFFICULTY;
        Fields.Title.Set(_localizationService.Format(LocalizationKeys.EPISODEMISSON, mode.GetTitle(), number));
        Fields.Episode_Level.Set(_localizationService.Format(LocalizationKeys.MISSONINDEX, number));
        Fields.Episode_LevelDifficulty.Set(
            _localizationService.Format(LocalizationKeys.DIFFICULTY, _localizationService.Localize(difficultyName))
        );

        // The progress can be null, and so can its scores. The best score then reads "-", and
        // without progress no star is lit.
        var progress = Model.UserData.Progress[mode.EpisodeData!.ID, level.ID];
        Fields.Episode_BestScore.Set(
            _localizationService.Format(LocalizationKeys.BESTSCORE, FormatAmount(progress?.GetScores(difficulty)?[0]))
        );
        SetObjectives(level.GetObjectives(difficulty), stars: progress?.GetStar(difficulty) ?? 0);
        SetEnvironment(level);
        LevelRewardCards.SetFirstReward(
            Fields.Episode_FirstRewardComponent,
            Fields.Episode_FirstRewardSlot,
            level,
            difficulty,
            showsAmount: true
        );
        LevelRewardCards.SetDropChance(Fields.Episode_DropChanceComponent, Fields.Episode_DropChanceSlot, level, difficulty);
    }

    private void SetEnvironment(LevelData level)
    {
        Fields.EnvironmentName.Set(_localizationService.GetLocalizationName(level.EnvironmentReference));
        Fields.EnvironmentIcon.Set(_guiService.LoadPoster(level));
        RefreshCar();
    }

    /// <summary>
    /// Shows the environment's car. If the objective needs a car and the agent has none, shows a warning and disables the PLAY button.
    /// </summary>
    private void RefreshCar()
    {
        var isMissing = GUIService.IsCarMissing(Mode);
        var environment = (GameEnvironmentType)Mode.LevelData!.EnvironmentReference;
        var car = isMissing ? null : _guiService.LoadSpriteAsset(VehicleClassData.GetData(environment));
        // The icon shows only if a sprite was loaded, while the warning follows isMissing alone,
        // so both can be hidden at once.
        Fields.EnvironmentCarIcon.SetSingleValue(car);
        Fields.EnvironmentCarIcon.SetVisible(car != null);
        Fields.NoCar.SetVisible(isMissing);
        Fields.OnPlay.SetState(isMissing ? ButtonState.Disabled : ButtonState.Normal);
    }

    /// <summary>
    /// The first row of the grid is used: its columns 0 to 2 are the targets for one, two and three
    /// stars. Column 0 also supplies the description and the icon.
    /// </summary>
    private void SetObjectives(Objective?[,] objectives, int stars)
    {
        Fields.Episode_ObjectivesDescription.Set(objectives[0, 0].GetDescription(needEnvironment: false));
        Fields.Episode_ObjectivesIcon.Set(_guiService.LoadSpriteAsset(objectives[0, 0]?.ID ?? 0));
        (DataField Earned, DataField Target)[] goals =
        [
            (Fields.Episode_Star1, Fields.Episode_Objectives1),
            (Fields.Episode_Star2, Fields.Episode_Objectives2),
            (Fields.Episode_Star3, Fields.Episode_Objectives3),
        ];
        foreach (var (index, (earned, target)) in goals.Index())
        {
            // The index starts at 0, so two stars light indexes 0 and 1 but not 2.
            earned.SetVisible(stars > index);
            target.Set(FormatAmount(objectives[0, index]?.Value));
        }
    }

    /// <summary>
    /// A comparison with null is false, so null, zero and negative amounts all become a dash.
    /// </summary>
    private static string FormatAmount(float? amount) => amount > 0 ? FormatUtil.FormatNumber(amount.Value, shorten: false) : "-";
}
