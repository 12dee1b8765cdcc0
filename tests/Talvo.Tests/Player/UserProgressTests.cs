/*
 * Checks how UserProgress records stars and scores and derives from them which levels and episodes
 * are open, how far the player is and which targets apply. Play adds the record of one level
 * through AddProgress, as a server response would, and the tests then query the same object. The
 * balance supplies the order of levels and episodes and tells which levels are available. The last
 * test covers UserNews, which reads its articles from an array in the same way but shares no state
 * with the progress.
 */
using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Player;
using static Talvo.Definitions.LevelDifficulty;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Player;

/// <summary>The fixture has a campaign and a story of two episodes with four and two levels; the last level is unavailable.</summary>
public sealed class UserProgressTests : PlayerTest
{
    private const string Episodes = """
        {"Episode": {"kind": 41, "prototypes": [
            {"id": 41.1.1.1, "order": 1, "levels": [14.1.1.1, 14.1.1.2, 14.1.1.3, 14.1.1.4]},
            {"id": 41.1.1.2, "order": 2, "levels": [14.1.2.1, 14.1.2.2]}, {"id": 41.3.1.1, "order": 5, "levels": [14.3.1.1]}]},
         "Level": {"kind": 14, "prototypes": [
            {"id": 14.1.1.1, "order": 1, "ref": 41.1.1.1}, {"id": 14.1.1.2, "order": 2, "ref": 41.1.1.1,
                "objective1value1": 10, "objective1value2": 20, "objective1value3": 30, "objective2value2": 5},
            {"id": 14.1.1.3, "order": 3, "ref": 41.1.1.1}, {"id": 14.1.1.4, "order": 4, "ref": 41.1.1.1},
            {"id": 14.1.2.1, "order": 1, "ref": 41.1.1.2}, {"id": 14.1.2.2, "order": 2, "ref": 41.1.1.2, "isavailable": 2},
            {"id": 14.3.1.1, "order": 1, "ref": 41.3.1.1}]}}
        """;

    private readonly UserProgress _progress;

    /// <summary>
    /// The base constructor binds the balance first; the progress is created after that, without
    /// arguments.
    /// </summary>
    public UserProgressTests()
        : base(Episodes) => _progress = new();

    private EpisodeData First => Balance.Episodes.Get(Id("41.1.1.1"));
    private EpisodeData Second => Balance.Episodes.Get(Id("41.1.1.2"));

    [Fact]
    public void Level_progress_from_the_server_replaces_the_local_record()
    {
        // Level 2 comes twice, and the later entry replaces the earlier one as a whole: it has no
        // normalStar, so the 3 stars are gone. The bare number is skipped.
        _progress.Refresh(
            Read(
                """
                {"": [{"episodeID": 1, "levelID": 2, "normalStar": 3}, 5, {"episodeID": 1, "levelID": 3, "normalStar": -2},
                      {"episodeID": 1, "levelID": 2, "normalScore1": 1234.9, "normalScore2": 5, "hardStar": 1}]}
                """
            )[""]
                .AsArray()
        );

        Assert.Equal([0, 1, 0], new[] { Normal, Hard, (LevelDifficulty)3 }.Select(difficulty => _progress.GetLevelStars(difficulty, 1, 2)));
        // A single score drops its fraction, 1234.9 to 1234, while the list below keeps it. An
        // unknown level scores 0.
        Assert.Equal((1234, 0), (_progress.GetLevelScore(Normal, 1, 2), _progress.GetLevelScore(Normal, 1, 9)));
        // Negative stars are raised to 0, so the record exists but counts as not completed.
        Assert.Equal(0, _progress[1, 3]?.NormalStar);
        Assert.Equal([1234.9f, 5], _progress.Scores(Normal, 1, 2)!);
        Assert.Null(_progress.Scores((LevelDifficulty)3, 1, 2));
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("2", 3)]
    [InlineData("1 3", 4)]
    [InlineData("4", 4)]
    public void The_player_goes_on_after_the_last_level_with_stars(string levels, int next)
    {
        foreach (var level in levels.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Play($"14.1.1.{level}", normal: 1);

        // What counts is the highest level with stars, not the first gap: stars on level 2 alone
        // lead to 3. After level 4 there is none left in the episode, so it stays at 4.
        Assert.Equal(next, _progress.GetLastLevelInEpisode(First, Normal)?.SubID);
    }

    [Fact]
    public void Levels_open_one_after_another_and_hard_ones_after_the_whole_episode()
    {
        LevelData[] levels = [.. First.LevelReferences.Select(Balance.Levels.Get)];
        bool[] Open(LevelDifficulty difficulty) => [.. levels.Select(level => _progress.IsEnabledLevel(First, difficulty, level))];

        Play("14.1.1.1", normal: 1, hard: 1);
        Assert.Equal([true, true, false, false], Open(Normal));
        // Even the star on the first hard level opens nothing here, because the normal levels of
        // the episode aren't complete.
        Assert.Equal([false, false, false, false], Open(Hard));
        Assert.False(_progress.IsStageEnabled(Normal, Second));

        // This also sets the hard star of level 1 back to 0, since Play sends both values and
        // replaces the record. That is why just the first hard level is open afterwards.
        foreach (var level in levels)
            Play(level.ID, normal: 1);
        Assert.Equal([true, false, false, false], Open(Hard));
        Assert.Equal((true, false), (_progress.IsStageAllLevelCompleted(Normal, First), _progress.IsStageAllLevelCompleted(Hard, First)));
        Assert.True(_progress.IsStageEnabled(Normal, Second));
        // This episode is open although the second episode of the story has not been completed.
        Assert.True(_progress.IsStageEnabled(Normal, Balance.Episodes.Get(Id("41.3.1.1"))));
    }

    [Fact]
    public void Progress_is_the_completed_share_of_the_levels_that_are_available()
    {
        Play("14.1.1.1", normal: 3, hard: 2);
        Play("14.1.2.1", episode: "41.1.1.2", normal: 1);
        Play("14.1.2.2", episode: "41.1.1.2", normal: 1);

        // Normal and hard count separately, and the unavailable level is left out. The first
        // episode has 2 of 8 completed, the second 1 of 2, and the story 3 of 10.
        Assert.Equal(
            (0.25f, 0.5f, 0.3f),
            (_progress.GetEpisodeProgress(First), _progress.GetEpisodeProgress(Second), _progress.GetStoryProgress())
        );
        Assert.Equal((5, 24), (_progress.GetStageCollectedStars(First), _progress.GetStageAllStars(First)));
        // The star earned on the unavailable level isn't collected, but the maximum covers both
        // levels: 2 levels * 2 difficulties * 3 stars = 12.
        Assert.Equal((1, 12), (_progress.GetStageCollectedStars(Second), _progress.GetStageAllStars(Second)));
        Assert.Equal((1, 0), (_progress.GetCompletedLevels(Normal, Second), _progress.GetCompletedLevels(Hard, Second)));
    }

    [Fact]
    public void The_targets_of_a_level_are_those_of_the_star_that_the_player_has()
    {
        var level = Balance.Levels.Get(Id("14.1.1.2"));
        float?[] Targets(bool needStar) =>
            [.. _progress.GetActualObjectives(Normal, First.ID, level, needStar).Select(target => target?.Value)];

        // Without a star the targets are those of the first star; the second objective has no
        // value there and reads as 0. With two stars they become 20 and 5, unless needStar is
        // false, which gives the first ones again.
        Assert.Equal([10, 0], Targets(needStar: true));
        Play("14.1.1.2", normal: 2);
        Assert.Equal([20, 5], Targets(needStar: true));
        Assert.Equal([10, 0], Targets(needStar: false));
    }

    [Fact]
    public void News_without_dates_are_logged_and_left_out()
    {
        var news = new UserNews();

        news.Refresh(
            Read(
                """
                {"n": [{"b": "<p>1</p>", "sd": "2025-01-02T03:04:05", "ed": "2025-02-02T00:00:00Z"}, {"b": "<p>2</p>", "sd": "soon"}, 3,
                       {"b": "<p>3</p>", "sd": "2025-01-02T03:04:05+01:00", "ed": "2025-02-02"}]}
                """
            )["n"]
                .AsArray()
        );

        Assert.Equal(["<p>1</p>", "<p>3</p>"], news.Articles.Select(article => article.Html));
        // A time without an offset is taken as UTC and stays at 3, while 03:04 at +01:00 becomes
        // 02:04. The article with the date "soon" and the bare number make up the two errors.
        Assert.Equal([3, 2], news.Articles.Select(article => article.StartDate.Hour));
        Assert.Equal(2, TakeErrors().Length);
        // Null clears the list, so articles don't outlive a refresh without news.
        news.Refresh(null);
        Assert.Empty(news.Articles);
    }

    private void Play(string level, int normal = 0, int hard = 0, string episode = "41.1.1.1") =>
        Play(Id(level), normal, hard, Id(episode));

    /// <summary>
    /// Sends full ids, unlike the short numbers in the test of Refresh. Stars that aren't given are
    /// sent as 0 and overwrite what was there, and a missing episode means the first one.
    /// </summary>
    private void Play(uint level, int normal = 0, int hard = 0, uint? episode = null) =>
        _progress.AddProgress(
            new JObject
            {
                ["episodeID"] = episode ?? First.ID,
                ["levelID"] = level,
                ["normalStar"] = normal,
                ["hardStar"] = hard,
            }
        );
}
