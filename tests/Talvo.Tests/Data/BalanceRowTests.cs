/*
 * Feeds short JSON rows to the balance data classes and checks what they derive from them: dates,
 * stars, reward indexes, time windows, sort values and defaults. Read comes from BalanceDocuments
 * and accepts ids written as bare dotted numbers. Each row holds just the fields its test needs,
 * so the rest take their defaults.
 */
using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Definitions;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Data;

public class BalanceRowTests
{
    [Fact]
    public void Dates_have_the_month_first_whatever_the_device_says()
    {
        var offer = new SpecialOfferData(Read("""{"startdate": "5/1/2019 0:00:00", "enddate": "some day"}"""));

        // Read as 1 May, not 5 January. For this class an unreadable date becomes MinValue instead
        // of an error.
        Assert.Equal(new DateTime(2019, 5, 1), offer.StartDate);
        Assert.Equal(DateTime.MinValue, offer.EndDate);
    }

    /// <summary>
    /// An empty text, the year first and a 13th month are all refused, and the message carries the
    /// row's id so that the bad row can be found.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("2019-05-01")]
    [InlineData("13/1/2019 0:00:00")]
    public void An_event_without_a_right_date_is_refused_by_name(string date)
    {
        var row = Read($$"""{"id": 40.1.2.3, "startdate": "{{date}}", "enddate": "5/1/2019 0:00:00"}""");

        var exception = Assert.Throws<FormatException>(() => new LiveOpsEndlessData(row));

        Assert.Contains("40.1.2.3", exception.Message);
    }

    [Fact]
    public void The_first_objective_that_reaches_a_star_decides()
    {
        var level = new LevelData(
            Read(
                """
                {"refobjective1type": 18.1.1.1, "objective1value1": 100, "objective1value2": 200, "objective1value3": 300,
                 "objective1value4": 1000, "refobjective2type": 18.1.1.3, "objective2value1": 10, "objective2value3": 30}
                """
            )
        );

        // 250 reaches the first objective's 200, so it gives 2 stars, although 500 would earn 3
        // from the second objective.
        Assert.Equal(2, level.GetStar(LevelDifficulty.Normal, 250, 500, 0, 0));
        Assert.Equal(3, level.GetStar(LevelDifficulty.Normal, 50, 500, 0, 0));
        Assert.Equal(1, level.GetStar(LevelDifficulty.Normal, 50, 29, 0, 0));
        // On Hard the first two numbers earn nothing here; the third must reach objective1value4,
        // so 999 fails and 1000 gives one star.
        Assert.Equal(0, level.GetStar(LevelDifficulty.Hard, 300, 30, 999, 99));
        Assert.Equal(1, level.GetStar(LevelDifficulty.Hard, 0, 0, 1000, 0));
    }

    /// <summary>
    /// The result is the index of the highest threshold reached: 14 passes 5 and 10, so it is 1,
    /// and below 5 it is -1.
    /// </summary>
    [Theory]
    [InlineData(4, -1)]
    [InlineData(5, 0)]
    [InlineData(14, 1)]
    [InlineData(99, 2)]
    public void Stars_lead_to_the_rewards_of_an_episode(int stars, int reward) =>
        Assert.Equal(reward, new EpisodeData(Read("""{"stars": [5, 10, 15]}""")).GetStarIndex(stars));

    [Fact]
    public void An_event_opens_with_its_start_and_an_episode_after_it()
    {
        const string Dates = """{"startdate": "1/1/2025 0:00:00", "enddate": "1/3/2025 0:00:00"}""";
        var (start, end) = (new DateTime(2025, 1, 1), new DateTime(2025, 1, 3));
        var episode = new EpisodeData(Read(Dates));
        var liveEvent = new LiveOpsEndlessData(Read(Dates));

        // An episode is still closed at the exact start and opens one tick later, whereas an event
        // is open at the start itself. Both are closed at the end.
        Assert.Equal(
            (false, true, false),
            (episode.IsAvailableInTime(start), episode.IsAvailableInTime(start.AddTicks(1)), episode.IsAvailableInTime(end))
        );
        Assert.Equal((true, false), (liveEvent.IsAvailableInTime(start), liveEvent.IsAvailableInTime(end)));
        // Progress is the elapsed share, 1 of 2 days being 0.5, and is held between 0 and 1
        // outside the window.
        Assert.Equal(
            (0, 0.5f, 1),
            (liveEvent.GetProgress(start.AddDays(-1)), liveEvent.GetProgress(start.AddDays(1)), liveEvent.GetProgress(end.AddDays(1)))
        );
    }

    [Fact]
    public void Some_rows_sort_in_their_own_way()
    {
        var skin = new CharacterSkinData(Read("""{"id": 3.4.1.1, "order": 1}"""));
        var level = new XPSystemData(Read("""{"id": 45.1.1.3, "order": 9, "xplevel": 3}"""));

        Assert.Equal(1, skin.SortedValue);
        // The level takes its order from `xplevel`, not from the `order` of 9. The sort value
        // packs 3, 1 and 1 into separate bytes: 3 + 256 + 65536 = 65795.
        Assert.Equal((3, 3 | (1 << 8) | (1 << 16)), (level.Order, level.SortedValue));
    }

    [Fact]
    public void Absent_values_have_their_own_defaults()
    {
        Assert.Equal(-1, new SpecialOfferData(JObject.Empty).Limit);
        Assert.Equal(-1, new NotificationData(JObject.Empty).Repeate);
        Assert.Equal(-1, new GameModeData(JObject.Empty).MaxPaidRevive);
        // Without the field there is still one reference, with the value 0, rather than an empty
        // list.
        Assert.Equal([0u], new EpisodeData(JObject.Empty).LevelReferences);
        Assert.Null(new BalanceData(JObject.Empty).References);
    }
}
