/*
 * Plays runs through the server's endpoints and checks what it keeps of them: coins, stars,
 * energy, experience, statistics and settings. Several tests read the progress or log in again
 * afterwards, so that they see the stored state and not just the answer to the run. To reach the
 * harder cases they restart the server, put a second one on the same folder or move the clock.
 */
namespace Talvo.Server.Tests;

public class PlayingTests : ServerTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;
    private const uint Energy = (uint)CurrencyType.EpisodeEnergy1Currency;
    private const uint Experience = (uint)CurrencyType.XPCurrency;

    [Fact]
    public async Task Run_rewards_survive_a_server_restart()
    {
        var before = await Progress();
        // Energy is spent by this request, not by completing the level, so exactly one unit is
        // missing at the end.
        await Player.Send("energy/use_ep", RequestBodies.UseEnergy());
        var run = await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        // From here on, the values must come from what the server has stored.
        Restart();
        var login = await Player.Login();
        var after = await Progress();

        Assert.Equal(3, (int)run["p"][0]["normalStar"]);
        Assert.Equal(run["p"], after["p"]);
        Assert.Equal(before.AmountOf(Energy) - 1, after.AmountOf(Energy));
        // The run earns 40 coins, and its first star adds a bonus, hence no exact number. The next
        // line compares with the exact amount in the run's answer.
        Assert.True(after.AmountOf(Coins) >= before.AmountOf(Coins) + 40);
        Assert.Equal(run.AmountOf(Coins), after.AmountOf(Coins));
        Assert.Equal(812.5, (double)login["player_stats"]["total_distance"]);
        Assert.Equal(1, (int)login["player_stats"]["chars_used"][$"{(uint)CharacterSkinType.Rennik1}"]);
    }

    [Fact]
    public async Task The_first_star_is_rewarded_once_in_each_difficulty()
    {
        var level = (await Player.LoadBalance(await Player.Login())).Levels.Get(RequestBodies.FirstLevel);

        // A run without a star must not use up the reward for the first one.
        var crashed = await Player.Send("episode/complete_level", RequestBodies.CompleteLevel().With("obj_score", "-20"));
        var first = await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        var second = await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        var hard = await Player.Send("episode/complete_level", RequestBodies.CompleteLevel().With("difficulty", "2"));

        Assert.False(HasFirstReward(crashed));
        Assert.True(HasFirstReward(first));
        Assert.False(HasFirstReward(second));
        Assert.True(HasFirstReward(hard));
        // The coins of the run and of the first star are chained, because the client adds up the differences.
        var (earned, bonus) = (first.Gain(InventoryChangeType.LevelReward, Coins), first.Gain(InventoryChangeType.FirstLevelReward, Coins));
        // With 500 coins before the run, the first entry goes from 500 to 540, and the bonus
        // starts at 540. If both started at 500, the 40 coins would be counted twice.
        Assert.Equal(40, earned["am"] - earned["oldam"]);
        Assert.Equal(earned["am"], bonus["oldam"]);
        Assert.Equal(level.FirstRewardAmount, bonus["am"] - bonus["oldam"]);

        static bool HasFirstReward(JObject response) => response["irewards"].AsObject().ContainsKey("FirstLevelReward");
    }

    [Fact]
    public async Task Suitcases_are_opened_when_the_run_ends()
    {
        // The list names 3 twice and jumps to 99; the run must be accepted all the same.
        var run = await Player.Send("episode/complete_level", RequestBodies.CompleteLevel().With("box_indexes", "[1, 3, 3, 99]"));

        Assert.NotEmpty(run["irewards"]["CollectedBoxContent"].AsArray());
        Assert.All(run["irewards"]["CollectedBoxContent"].AsArray(), gain => Assert.True((int)gain["am"] > gain["oldam"]));
    }

    [Fact]
    public async Task Numbers_of_any_size_are_written_without_an_exponent()
    {
        // By default, .NET writes a double of 1E+15 or more, or one as small as 0.00001, with an
        // exponent. The score is therefore capped at fifteen nines, the largest whole number below
        // that limit, which a double holds exactly.
        await Player.Send(
            "episode/complete_level",
            RequestBodies
                .CompleteLevel()
                .With("obj_score", "1E+30")
                .With("player_stats.distance", "0.00001")
                .With("player_stats.score", "1E+30")
        );

        Assert.Equal(999_999_999_999_999, (double)(await Player.Login())["player_stats"]["max_score"]);
    }

    [Fact]
    public async Task Two_clients_on_two_servers_do_not_overwrite_each_others_progress()
    {
        // Both servers use the same folder and clock, and both clients the same identity, so they
        // write to one account at the same time.
        using var secondServer = new GameServer(new() { DataFolder = Folder, Clock = Clock });
        using var second = new TestClient(secondServer.Address) { Identity = Player.Identity };

        await Task.WhenAll(Play(Player), Play(second));

        var login = await Player.Login();
        // Twenty runs from each client make 40; a single overwritten update would leave 39.
        Assert.Equal(40, (int)login["player_stats"]["chars_used"][$"{(uint)CharacterSkinType.Rennik1}"]);

        static async Task Play(TestClient client)
        {
            for (var run = 0; run < 20; run++)
                await client.Send("episode/complete_level", RequestBodies.CompleteLevel());
        }
    }

    [Fact]
    public async Task Levels_go_up_one_by_one_as_far_as_the_experience_reaches()
    {
        var balance = await Player.LoadBalance(await Player.Login());
        var run = await Player.Send("episode/complete_level", RequestBodies.CompleteLevel().With("xpscore", "5000"));
        // The balance tells which level the experience after the run is enough for.
        var reached = balance.GetXPSystemData(run.AmountOf(Experience))!.Level;

        // At least two steps are needed to show that a request goes up by one level and not
        // straight to the highest.
        Assert.True(reached > 2);
        // The player starts at level 1, so the first request leads to 2.
        for (var level = 2; level <= reached; level++)
        {
            var response = await Player.Send("account/level_up");
            Assert.Equal(level, (int)response["xpLevel"]);
            Assert.NotEmpty(response["irewards"]["LevelUpReward"].AsArray());
        }
        // The experience is used up to its level, so one more request is refused.
        Assert.Equal(TalvoServerErrorCode.InvalidXPLevel, await Player.SendRefused("account/level_up"));
    }

    [Fact]
    public async Task Energy_refills_at_the_same_moments_for_everybody()
    {
        var balance = await Player.LoadBalance(await Player.Login());
        var interval = TimeSpan.FromSeconds(balance.General[General.EnergyRefillRate].IntValue);
        var maximum = (await Progress()).AmountOf(Energy);
        // Refills fall on multiples of the interval, not on the time since energy was spent. With
        // an interval of 10 minutes, the last refill at 12:34 was at 12:30.
        var lastRefill = new DateTime(Clock.Now.Ticks - Clock.Now.Ticks % interval.Ticks);
        // Spending three units leaves the time of the last refill as it is.
        for (var i = 0; i < 3; i++)
            Assert.Equal($"{lastRefill:s}", (await Player.Send("energy/use_ep", RequestBodies.UseEnergy()))["ler"]);

        // Exactly at the next refill one of the three units is back, which leaves two missing. A
        // date made from ticks has no kind, so it is marked as UTC.
        Clock.Now = DateTime.SpecifyKind(lastRefill + interval, DateTimeKind.Utc);
        Assert.Equal(maximum - 2, (await Progress()).AmountOf(Energy));
        // One tick before the following refill, nothing has changed.
        Clock.Now += interval - TimeSpan.FromTicks(1);
        Assert.Equal(maximum - 2, (await Progress()).AmountOf(Energy));
        // Ten more refills meet only two missing units, so the energy stops at the maximum.
        Clock.Now += 10 * interval;
        Assert.Equal(maximum, (await Progress()).AmountOf(Energy));
    }

    [Fact]
    public async Task Settings_are_saved_and_finished_tutorials_stay_finished()
    {
        await Player.Send("account/update_settings", RequestBodies.Set(AccountSettingsType.ControlType, "2"));
        await Player.Send("account/update_settings", RequestBodies.Set(AccountSettingsType.TutorialFlags, "7"));
        // Sends fewer flags than before: 7 is binary 111 and 1 is 001. The flags already set must
        // stay, so the server has to merge them and not replace the value.
        await Player.Send("account/update_settings", RequestBodies.Set(AccountSettingsType.TutorialFlags, "1"));
        await Player.Send(
            "account/update_settings",
            RequestBodies.Set(AccountSettingsType.FinishedAbilityTutorials, "[251855105,251855106]")
        );

        var settings = (await Progress())["set"]
            .AsArray()
            .ToDictionary(setting => (int)setting["type"], setting => setting["value"].AsString());
        Assert.Equal("2", settings[(int)AccountSettingsType.ControlType]);
        // The mask looks only at the three flags sent here and lets the server set others.
        Assert.Equal(7, int.Parse(settings[(int)AccountSettingsType.TutorialFlags]) & 7);
        Assert.Equal("[251855105,251855106]", settings[(int)AccountSettingsType.FinishedAbilityTutorials]);
        // The test has not sent this setting, so its value is the one a new player begins with.
        Assert.Equal($"{(uint)CharacterSkinType.Rennik1}", settings[(int)AccountSettingsType.SelectedCharacter]);
    }
}
