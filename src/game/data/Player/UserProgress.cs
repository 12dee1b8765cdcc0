using Korvat.Core;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Objectives;
using static Talvo.Definitions.ServerFields;

namespace Talvo.Player;

/// <summary>The player's progress in the episodes. Levels that a response does not mention stay unchanged.</summary>
public class UserProgress
{
    /// <summary>Three stars in each of the two difficulties.</summary>
    private const int StarsPerLevel = 6;

    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private readonly Dictionary<string, LevelStat> _progress = [];

    /// <summary>Null for a level that was never played.</summary>
    public LevelStat? this[uint episodeId, uint levelId] => _progress.GetValueOrDefault(GetIdentifier(episodeId, levelId));

    public string GetIdentifier(JObject progress) => GetIdentifier(progress[EPISODE_ID], progress[LEVEL_ID]);

    public string GetIdentifier(uint episodeId, uint levelId) => $"{episodeId}_{levelId}";

    /// <summary>Replaces the results of one level, in both difficulties.</summary>
    public void AddProgress(JObject? progress)
    {
        if (progress is not null)
            _progress[GetIdentifier(progress)] = new(
                progress[LEVEL_ID],
                [progress[NORMAL_SCORE_1], progress[NORMAL_SCORE_2]],
                progress[NORMAL_STAR],
                [progress[HARD_SCORE_1], progress[HARD_SCORE_2]],
                progress[HARD_STAR]
            );
    }

    public void Refresh(JArray progress)
    {
        foreach (var level in progress)
            AddProgress(level as JObject);
    }

    public float[]? Scores(LevelDifficulty difficulty, uint episodeId, uint levelId) => this[episodeId, levelId]?.GetScores(difficulty);

    public int GetLevelStars(LevelDifficulty difficulty, uint episodeId, uint levelId) =>
        this[episodeId, levelId]?.GetStar(difficulty) ?? 0;

    public bool IsLevelCompleted(LevelDifficulty difficulty, uint episodeId, uint levelId) =>
        GetLevelStars(difficulty, episodeId, levelId) > 0;

    public int GetLevelScore(LevelDifficulty difficulty, uint episodeId, uint levelId) =>
        (int)(Scores(difficulty, episodeId, levelId)?[0] ?? 0);

    /// <summary>Returns the level after the last one that has stars.</summary>
    public LevelData? GetLastLevelInEpisode(EpisodeData episode, LevelDifficulty difficulty)
    {
        var levels = episode.LevelReferences;
        var completed = Array.FindLastIndex(levels, id => IsLevelCompleted(difficulty, episode.ID, id));
        return _balanceService.Levels[levels[Math.Min(completed + 1, levels.Length - 1)]];
    }

    /// <summary>True if the level is unlocked. Hard mode unlocks when the episode is completed.</summary>
    public bool IsEnabledLevel(EpisodeData episode, LevelDifficulty difficulty, LevelData level)
    {
        if (difficulty == LevelDifficulty.Hard && !IsStageCompleted(difficulty, episode))
            return false;
        var previous = episode.GetPreviousLevelId(level.ID);
        return level.Order == 1 || _balanceService.Levels[previous] is null || IsLevelCompleted(difficulty, episode.ID, previous);
    }

    /// <summary>Checks the normal stars regardless of the difficulty argument.</summary>
    public bool IsStageCompleted(LevelDifficulty difficulty, EpisodeData? episode) =>
        episode is not null && IsStageAllLevelCompleted(LevelDifficulty.Normal, episode);

    /// <summary>Story episodes unlock in order; other episodes are always unlocked.</summary>
    public bool IsStageEnabled(LevelDifficulty difficulty, EpisodeData? episode)
    {
        if (episode is null)
            return false;
        if (episode.Order == 1 || episode.IsSpyMission() || episode.IsCampaign())
            return true;
        return _balanceService.Episodes.GetPrevious(episode) is not { } previous || IsStageCompleted(difficulty, previous);
    }

    public bool IsStageAllLevelCompleted(LevelDifficulty difficulty, EpisodeData episode) =>
        episode.LevelReferences.Where(_balanceService.IsAvailable).All(id => IsLevelCompleted(difficulty, episode.ID, id));

    public int GetStageCollectedStars(EpisodeData episode) =>
        GetAvailableLevels(episode).Sum(level => (level?.NormalStar ?? 0) + (level?.HardStar ?? 0));

    /// <summary>Includes unavailable levels.</summary>
    public int GetStageAllStars(EpisodeData episode) => episode.LevelReferences.Count(id => id != 0) * StarsPerLevel;

    /// <summary>Returns the completed fraction of all story episodes, from 0 to 1.</summary>
    public float GetStoryProgress() => GetProgress(_balanceService.Episodes.SortedData.Where(episode => episode.IsStory()));

    /// <summary>Returns the completed fraction, from 0 to 1. Each difficulty counts as half a level.</summary>
    public float GetEpisodeProgress(EpisodeData episode) => GetProgress([episode]);

    public int GetCompletedLevels(LevelDifficulty difficulty, EpisodeData episode) =>
        GetAvailableLevels(episode).Count(level => level?.GetStar(difficulty) > 0);

    /// <summary>
    /// Returns each objective's target for the first star or, with <paramref name="needStar"/>, for the player's highest star.
    /// </summary>
    public Objective?[] GetActualObjectives(LevelDifficulty difficulty, uint episodeId, LevelData level, bool needStar)
    {
        var objectives = level.GetObjectives(difficulty);
        var column = needStar ? Math.Max(0, GetLevelStars(difficulty, episodeId, level.ID) - 1) : 0;
        return [.. Enumerable.Range(0, objectives.GetLength(0)).Select(row => objectives[row, column])];
    }

    private float GetProgress(IEnumerable<EpisodeData> episodes)
    {
        var levels = episodes.SelectMany(GetAvailableLevels).ToList();
        var completed = levels.Count(level => level?.NormalStar > 0) + levels.Count(level => level?.HardStar > 0);
        return levels.Count == 0 ? 0 : completed / (2f * levels.Count);
    }

    /// <summary>Empty if the episode itself is unavailable.</summary>
    private IEnumerable<LevelStat?> GetAvailableLevels(EpisodeData episode) =>
        _balanceService.IsAvailable(episode.ID)
            ? episode.LevelReferences.Where(_balanceService.IsAvailable).Select(id => this[episode.ID, id])
            : [];
}
