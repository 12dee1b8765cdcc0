/*
 * Checks how MyUserData takes in server responses, what it keeps on the machine, and what it
 * shares with analytics and events. The constructor stores 20 played minutes before it initializes
 * the analytics, then creates the user and its inventory. Refresh passes a JSON response to the
 * user, waits for it and lets the app run on before the test looks at the result. The local
 * counters are checked by creating a second user with the same id, which has to find them in the
 * stored preferences.
 */
using Korvat.Analytics;
using Korvat.Json;
using Korvat.Security;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.Player;
using Talvo.Tests.App;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Player;

public sealed class UserDataTests : AppTest
{
    private readonly AnalyticsService _analytics;
    private readonly MyUserData _me;

    public UserDataTests()
    {
        _analytics = Service<AnalyticsService>();
        // Must come before Initialize, so that the service starts from 20 minutes; the sums
        // expected in the test of play time build on that.
        _analytics.SetMinutesPlayedPlayerPref(20);
        _analytics.Initialize();
        _me = new(1001);
        _me.Inventory.Init();
    }

    [Fact]
    public void A_response_changes_only_the_fields_that_it_contains()
    {
        Refresh(
            """
            {"name": "Agent K", "age": 18, "a": 3, "jd": "2025-01-02T03:04:05Z", "xpLevel": 7, "pre": true, "f": 5,
             "set": [{"type": 1, "value": "7"}], "n": [{"b": "", "sd": "2025-01-01", "ed": "2025-01-02"}],
             "i": [{"kind": 12, "subkind": 1, "type": 1, "subid": 2, "am": 150}],
             "p": [{"episodeID": 1, "levelID": 1, "normalStar": 1}, {"episodeID": 1, "levelID": 2, "normalStar": 2}]}
            """
        );
        // Here "p" is a single object instead of an array, and both forms are accepted. It raises
        // level 1 to 3 stars and leaves level 2 at 2, along with the name, age and other fields
        // that it lacks.
        Refresh("""{"tkn": "token", "p": {"episodeID": 1, "levelID": 1, "normalStar": 3}}""");

        Assert.Equal(("Agent K", 18, 3, "token"), (_me.Name, _me.Age, _me.UserAge, _me.AccessToken));
        Assert.Equal((7, true, 5), (_me.UserLevel, _me.IsPremium, _me.NotificationFilter));
        Assert.Equal((7u, 1, 150), (_me.Settings.SelectedLevel, _me.News.Articles.Count, _me.Inventory.GetSoftCurrency()));
        Assert.Equal([3, 2], new[] { 1u, 2u }.Select(level => _me.Progress.GetLevelStars(LevelDifficulty.Normal, 1, level)));
        // DateTime equality compares the ticks and ignores the kind, so this checks the clock time
        // but not whether the date is marked as UTC.
        Assert.Equal(new DateTime(2025, 1, 2, 3, 4, 5), _me.JoinDate);

        // A true where a number belongs is read as 1, and a date that can't be parsed clears the
        // one from before.
        Refresh("""{"xpLevel": true, "f": true, "jd": "long ago"}""");
        Assert.Equal((1, 1, null), (_me.UserLevel, _me.NotificationFilter, _me.JoinDate));
    }

    [Fact]
    public void An_agent_that_was_just_upgraded_is_selected()
    {
        List<string> raised = [];
        var events = EventLocator.Find<UserEvents>();
        events.SelectedCharacterChanged.AddListener((old, agent) => raised.Add($"selected {agent.SubID}"));
        events.ItemUpgraded.AddListener((agent, skill, level) => raised.Add($"upgraded {agent.SubID} {skill} {level}"));
        Refresh("""{"set": []}""");

        // Neither a response with two agents nor one with the id of a gadget may raise an event.
        Refresh("""{"character_levels": [{"characterID": 3.1.1.1, "level": 1}, {"characterID": 3.1.1.2, "level": 1}]}""");
        Refresh("""{"character_levels": [{"characterID": 9.1.1.1, "level": 1}]}""");
        Assert.Empty(raised);

        // A skill's level also selects its agent. The next response concerns the same agent, so it
        // raises the upgrade alone, with 0 for the skill because it names none.
        Refresh("""{"character_levels": [{"characterID": 3.1.1.2, "abilityID": 5, "level": 1}]}""");
        Refresh("""{"character_levels": [{"characterID": 3.1.1.2, "level": 1}]}""");
        Assert.Equal(["selected 2", "upgraded 2 5 1", "upgraded 2 0 1"], raised);

        // PlayerProfilData reads the same field but raises nothing, so the count stays at 3.
        Finish(new PlayerProfilData(1002).Refresh(Read("""{"character_levels": [{"characterID": 3.1.1.1, "level": 2}]}""")));
        Assert.Equal(3, raised.Count);
    }

    [Theory]
    [InlineData(null, 30, 30)]
    [InlineData(15, 30, 30)]
    [InlineData(500, 510, 510)]
    public void No_minute_of_play_is_counted_twice(int? server, int sum, int stored)
    {
        // A tenth of a second at 6000 times the speed is 600 seconds, or 10 minutes. The larger of
        // the stored 20 and the server's value is the base: 15 gives 20 + 10 = 30, and 500 gives
        // 510. The scale goes back to 1 so that later frames add no minutes.
        Clock.TimeScale = 6000;
        Run(1, 0.1f); // ten minutes
        Clock.TimeScale = 1;

        Refresh(server is null ? "{}" : $$"""{"playTimeMinutes": {{server}}}""");
        Assert.Equal(sum, _me.SumPlayTimeInMinutes);

        // Pausing, refreshing twice and quitting are points where the same 10 minutes could be
        // added again; the stored value has to equal the sum from before.
        _analytics.OnFocusChange(pause: true);
        Refresh("{}");
        Refresh("{}");
        _analytics.OnApplicationQuit();
        Assert.Equal(stored, _analytics.GetMinutesPlayedFromPlayerPref());
    }

    [Fact]
    public void Runs_are_counted_on_this_machine_for_each_server_environment()
    {
        Service<GameService>().OnGameStarted.Raise();
        Service<GameService>().OnGameStarted.Raise();
        _me.DailyLoginRewardLastDay = 3;
        _me.SetEvironmentAsIntroduced(GameEnvironmentType.Venice);

        // The new user has had no response from a server, so these values can only come from the
        // stored preferences.
        var next = new MyUserData(1001);
        Assert.Equal((2, 3), (next.PlayCount, next.DailyLoginRewardLastDay));
        Assert.Equal([true, false], new[] { GameEnvironmentType.Venice, GameEnvironmentType.Mayan }.Select(next.WasEnvironmentIntroduced));
        Assert.Equal(2, SecuredPlayerPrefs.GetInt("PRODUCTION_user_playcount", 0));
        Assert.True(SecuredPlayerPrefs.HasKey("PRODUCTION_EnvIntro_369164545"));
    }

    [Fact]
    public void Analytics_tell_who_spends_money()
    {
        string IsSpending(int purchases)
        {
            _me.PurchaseCount = purchases;
            // A fresh object for each call makes sure that the flag reflects the purchase count
            // just set. It is written as text, "False" or "True".
            JObject data = new();
            _analytics.AddCustomData(data);
            return data["IsSpendingUser"];
        }

        Assert.Equal(["False", "True"], [IsSpending(0), IsSpending(3)]);
    }

    private void Refresh(string response)
    {
        Finish(_me.Refresh(Read(response)));
        Run();
    }
}
