/*
 * Turns a run into a result object that matches its game mode. The instance method merges the
 * statistics of the objective and score controllers, then picks a static builder by the mode's
 * type. The builders do not use the injected fields, but the episode one needs UserService in the
 * ServiceLocator. They leave the game time, transaction id and inventory changes unset.
 */
using Korvat.Core;
using Korvat.Core.Modular;
using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Powerups;

namespace Talvo.GameLogic;

/// <summary>Creates a run's result from its statistics.</summary>
public class GameResultFactory
{
    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal ObjectiveManager _objectiveManager = null!;

    [Inject]
    internal GameplaySessionManager _gameplaySessionManager = null!;

    /// <summary>Returns null for modes without a result.</summary>
    public IGameResult? CreateResult(GameEnd end)
    {
        // Merging into a new container keeps the controllers' own statistics from gaining entries.
        // The value objects are still shared, so later changes to them show in the result.
        var stats = new ObjectiveStats();
        stats.AddRange(_objectiveManager.IngameObjectiveController.Stats);
        // Merged last, so the score controller's entry wins where both track an equal objective.
        stats.AddRange(_objectiveManager.ScoreController.Stats);
        var skin = _gameData.CharacterSkin.ID;
        return _gameData.GameMode switch
        {
            GmEndlessEvent endless => CreateFieldTrainingResult(
                stats,
                endless,
                skin,
                _gameData.AbilityData.ScoreMultiplier,
                end,
                _gameplaySessionManager.BoostersManager.GetBoostersReport()
            ),
            GmEpisode episode => CreateResult(stats, episode, skin, _objectiveManager.IngameObjectiveController.GetLevelStars(), end),
            _ => null,
        };
    }

    public static GameResultEndless CreateFieldTrainingResult(
        ObjectiveStats stats,
        GmEndlessEvent mode,
        uint characterSkinId,
        float scoreMultiplierPercent,
        GameEnd end,
        IReadOnlyList<BoosterRecord> boosterReport
    ) =>
        new()
        {
            GameEnd = end,
            Stats = stats,
            GmEndlessEvent = mode,
            ScoreMultiplierPercent = scoreMultiplierPercent,
            CharacterSkinID = characterSkinId,
            LastScore = (int)mode.GetLastScore(),
            BoosterReport = boosterReport,
        };

    public static GameResult CreateResult(ObjectiveStats stats, GmEpisode mode, uint characterSkinId, int stars, GameEnd end)
    {
        // The mode must have its level and episode data set; a null in either throws here or just
        // below.
        var level = mode.LevelData!;
        var (difficulty, episode) = (mode.LevelDifficulty, mode.EpisodeData!.ID);
        // Read before the run is recorded in the progress, or LastStars and LastScore would
        // already include this run.
        var progress = ServiceLocator.Get<UserService>().Me.Progress;
        // The score uses the first objective of the first star and drops the fraction, so 99.9
        // becomes 99; an untracked objective gives 0.
        return new()
        {
            GameEnd = end,
            Stats = stats,
            GmEpisode = mode,
            LevelData = level,
            CharacterSkinID = characterSkinId,
            Stars = stars,
            LastStars = progress.GetLevelStars(difficulty, episode, level.ID),
            Score = (int)stats.GetFullValue(level.GetObjectives(difficulty)[0, 0]),
            LastScore = progress.GetLevelScore(difficulty, episode, level.ID),
            CollectedCurrency = stats.GetFullValue(new(ObjectiveKeys.CollectSoftCurrency)),
        };
    }
}
