using Korvat.Client.Network;
using Talvo.Balance;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Objectives;
using Xunit.Abstractions;
using static Korvat.Core.ServiceLocator;

namespace Talvo.Game.Tests;

/// <summary>
/// An <see cref="OrdinaryPlayer"/> plays two sessions a day through the real services and server. The output lists the days on which the
/// player unlocks the agents and finishes the campaign, and the player's places in the weekly rankings. They are the same in every run until
/// the start date, the seed or the balance changes.
/// </summary>
public sealed class DailyPlayTests(ITestOutputHelper output) : GameTest(PreparedPlayer.Regular)
{
    private const int MissionsPerSession = 3;
    private const int EndlessRunsPerSession = 2;

    /// <summary>
    /// The first and last day on which the player may reach each milestone: one agent in each of the first two weeks, the end of the campaign in
    /// the third, and the last agent in the fourth. With another start date or seed, the player draws other cards, which shifts the last two
    /// agents by up to a week.
    /// </summary>
    private static readonly Dictionary<string, (int First, int Last)> PlannedDays = new()
    {
        [Owns(CharacterSkinType.Yarla1)] = (2, 7),
        [Owns(CharacterSkinType.Rennik2)] = (5, 21),
        [CampaignFinished] = (14, 22),
        [Owns(CharacterSkinType.Yarla2)] = (12, 30),
    };

    private const string CampaignFinished = "has finished the campaign";

    /// <summary>Parts of the names of the endpoints that pay only once.</summary>
    private static readonly string[] Claims = ["/claim_", "/get_reward", "dlr/", "buy_daily_deal", "buy_special_offer", "buy_character"];

    private readonly OrdinaryPlayer _player = new();
    private readonly List<PostRequest> _claims = [];
    private readonly List<int> _loginRewardDays = [];

    /// <summary>The best progress seen in each kind of daily task and achievement.</summary>
    private readonly Dictionary<(Type Kind, ObjectiveKeys Objective), float> _progress = [];
    private readonly OrderedDictionary<string, int> _milestones = [];
    private readonly Dictionary<uint, DateTime> _offerStarts = [];

    /// <summary>The league and the place on the evening of each day, by event.</summary>
    private readonly OrderedDictionary<uint, (int League, List<int> Places)> _rankings = [];
    private int _allTasksDoneDays;

    private static BalanceService Balance => Get<BalanceService>();
    private static DailyTaskService Tasks => Get<DailyTaskService>();
    private static DateTime Now => Clock.UtcNow;

    [Fact]
    public void Everything_turns_over_on_time_and_pays_once()
    {
        // The first day is a Saturday, so that three days include the end of a league week.
        var firstDay = Now.Date.AddDays(DayOfWeek.Saturday - Now.DayOfWeek);
        SkipTo(firstDay.AddHours(8.5));
        Await(Driver.WaitUntilIdle());

        // The hub has already collected the first login reward.
        _loginRewardDays.Add(GameState.Me.DailyLoginRewardLastDay);
        var days = Soak.Rounds(3);
        for (var day = 1; day <= days; day++)
        {
            var date = firstDay.AddDays(day - 1);
            foreach (var hour in new[] { 9, 19 })
            {
                StartSession(date.AddHours(hour));
                Assert.Equal(hour == 9 && date.DayOfWeek == DayOfWeek.Monday, Get<EndlessLeaderboardService>().HasNewResult());
                CheckOffers(daysSinceRegistration: day - 1);
                PlaySession();
                RecordProgress(day);
            }
            RecordRanking();
            CrossMidnight(date.AddDays(1));
        }

        var calendarDays = Balance.DailyLoginReward.Rows.Values.Count(row => row.Ref != 0);
        Assert.Equal(Enumerable.Range(0, days + 1).Select(day => day % calendarDays + 1), _loginRewardDays);
        Assert.DoesNotContain(_progress, kind => kind.Value == 0);
        Report(days);
        foreach (var (milestone, (first, last)) in PlannedDays)
            if (days >= last)
                Assert.InRange(_milestones.GetValueOrDefault(milestone, defaultValue: days + 1), first, last);
    }

    /// <summary>Runs short, paced frames, so that the clock barely advances while the client waits for the server.</summary>
    private static void Await(Task work)
    {
        for (var frame = 0; !work.IsCompleted; frame++)
        {
            Assert.True(frame < 60_000 && GameState.Message is null, $"The player is stuck. Open message: {GameState.Message}");
            Run(1, 0.004f);
            Thread.Sleep(1);
        }
        work.GetAwaiter().GetResult();
    }

    private static void SkipTo(DateTime time)
    {
        Run(1, (float)(time - Now).TotalSeconds);
        Run();
    }

    /// <summary>Lets the time pass and checks that energy refills and deals change exactly as their periods say.</summary>
    /// <param name="andThen">Runs at the new time, before the checks.</param>
    private static void PassTime(DateTime until, Action? andThen = null)
    {
        var (start, energyBefore) = (Now, Get<GameModeService>().GetFirstCampaign().GetActualEnergy());
        var dealsBefore = OrdinaryPlayer.Deals.Select(deal => (deal.DailyDealData.ID, deal.EndDate, deal.IsBought)).ToList();

        SkipTo(until);
        andThen?.Invoke();

        var interval = TimeSpan.TicksPerSecond * Get<EnergySystemService>().GetEnergyRefillRate();
        var campaign = Get<GameModeService>().GetFirstCampaign();
        var refilled = Math.Min(campaign.GetMaxEnergy(), energyBefore + Now.Ticks / interval - start.Ticks / interval);
        Assert.Equal(Math.Max(energyBefore, refilled), campaign.GetActualEnergy());
        foreach (var (before, deal, slot) in dealsBefore.Zip(OrdinaryPlayer.Deals, DailyDealSlot.ReadAll(Balance)))
            if (Now < before.EndDate)
                Assert.Equal(before, (deal.DailyDealData.ID, deal.EndDate, deal.IsBought));
            else
                Assert.True(deal.IsBuyable && deal.EndDate <= Now.AddHours(slot.ResetPeriod), $"Slot {slot.Number} is stale at {Now}.");
    }

    /// <summary>Restarts the program and checks that the server's state equals what the client had.</summary>
    private void StartSession(DateTime time)
    {
        var before = PlayerSummary.Create();
        PassTime(
            time,
            () =>
            {
                RestartProgram();
                Await(Driver.WaitUntilIdle());
                Await(GameActions.LeaveHub());
            }
        );
        Assert.Equal(before, PlayerSummary.Create());

        EventLocator.Find<DailyLoginRewardEvents>().RewardClaimable.AddListener(_loginRewardDays.Add);
        Get<IHttpService>().OnResponseArrived.AddListener(RecordClaim);
    }

    private void PlaySession()
    {
        Await(OrdinaryPlayer.CollectGifts());
        for (var run = 0; run < MissionsPerSession + EndlessRunsPerSession; run++)
        {
            Await(
                run == 0 ? _player.PlaySpyMission()
                : run < MissionsPerSession ? _player.PlayCampaign()
                : _player.PlayEndless()
            );
            // These breaks cross a refill of the energy, and never end on one.
            PassTime(Now.AddMinutes(7));
        }
        Await(OrdinaryPlayer.ClaimRewards());
        Await(OrdinaryPlayer.GoShopping());
        Await(OrdinaryPlayer.ClaimRewards());
        Await(RepeatClaims());
    }

    /// <summary>Keeps the program running across midnight: the old day holds until then, and the new one starts empty.</summary>
    private void CrossMidnight(DateTime midnight)
    {
        _allTasksDoneDays += Tasks.GetCurrentDailyTaskPoints() == Tasks.MaxPoints ? 1 : 0;
        var evening = PlayerSummary.Create();
        PassTime(midnight.AddMinutes(-1));
        Await(RefreshDay());
        Assert.Equal(evening, PlayerSummary.Create());

        var loginRewards = _loginRewardDays.Count;
        PassTime(midnight.AddMinutes(1));
        Await(RefreshDay());
        Assert.Equal(loginRewards + 1, _loginRewardDays.Count);
        Assert.All(Tasks.GetDailyTasks(), task => Assert.Equal(0, task.Progress));
        Assert.DoesNotContain(Tasks.Rewards, reward => reward.IsClaimed);
        Await(RepeatClaims());

        static async Task RefreshDay()
        {
            await Get<IHttpService>().Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.REFRESH_CRIT_DATA, new());
            await Get<DailyLoginRewardService>().CheckDailyLoginReward();
        }
    }

    /// <summary>An offer waits for its day, lasts for its duration, and never starts again.</summary>
    private void CheckOffers(int daysSinceRegistration)
    {
        var offers = Get<SpecialOfferService>().Infos;
        foreach (var offer in offers.Values)
            _offerStarts.TryAdd(offer.SpecialOfferData.ID, offer.StartDate);
        foreach (var row in Balance.SpecialOffer.SortedData)
        {
            var hasStarted = _offerStarts.TryGetValue(row.ID, out var start);
            if (row is { RegTimeMoreDay: > 0, IsSkinUnlocked: 0 })
                Assert.Equal(daysSinceRegistration >= row.RegTimeMoreDay, hasStarted);
            if (hasStarted && row.Duration > 0)
                Assert.Equal(Now < start.AddHours(row.Duration), offers.ContainsKey(row.ID));
        }
    }

    private Task RecordClaim(KorvatWebResponse response)
    {
        if (response is { Success: true, HttpRequest: PostRequest request } && Claims.Any(request.Endpoint!.Contains))
            _claims.Add(request);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Sends the recorded claims again. The server must reject them, except the login reward, which it confirms without items.
    /// </summary>
    private async Task RepeatClaims()
    {
        Assert.Empty(TakeErrors());
        foreach (var claim in _claims.ToList())
        {
            // With its original idempotency key, the server would treat the request as a retry and return the first response.
            claim.Headers.Remove(GameRequests.IdempotencyKey);
            // The recorded body already contains the default parameters.
            var response = await Get<IHttpService>()
                .PostAsync(claim, sendDefaultParams: false, sendDefaultHostHeader: true, throwException: false, claim.Accept);
            Assert.False(response.Success && claim.Endpoint != "dlr/get", $"{claim.Endpoint} succeeded twice.");
            Assert.Null(InventoryService.GetHTTPInventoryChanges(response));
            Assert.NotEqual((int)TalvoServerErrorCode.InvalidUserAccessToken, (int)response.Content!.Data["errorcode"]);
        }
        Assert.All(TakeErrors(), error => Assert.EndsWith("Status code: BadRequest", error));
        _claims.Clear();
    }

    private void RecordProgress(int day)
    {
        var achievements = Get<AchievementService>();
        foreach (var task in Tasks.GetDailyTasks())
            Record(task, task.DailyTaskData.Objective);
        foreach (var row in Balance.Achievement.Rows.Values)
            Record(achievements.GetAchievement(row.ID)!, row.Objective);

        foreach (var agent in OrdinaryPlayer.Agents.Where(agent => agent.HasItem()))
            _milestones.TryAdd(Owns((CharacterSkinType)agent.ID), day);
        if (OrdinaryPlayer.HasFinishedCampaign)
            _milestones.TryAdd(CampaignFinished, day);

        void Record(TrackedTask task, uint objective)
        {
            var kind = (task.GetType(), (ObjectiveKeys)objective);
            _progress[kind] = Math.Max(_progress.GetValueOrDefault(kind), task.Progress);
        }
    }

    private void RecordRanking()
    {
        var weekly = Get<GameModeService>().GetActualEndlessEvent()!;
        Await(weekly.RefreshLeaderboard());
        var id = weekly.LiveOpsEndlessData.ID;
        _rankings.TryAdd(id, (weekly.GetLeague()!.SubID, []));
        _rankings[id].Places.Add(weekly.GetLeaderboardRecord(GameState.Me.ID)!.Rank);
    }

    private static string Owns(CharacterSkinType agent) => $"owns {agent}";

    private void Report(int days)
    {
        foreach (var (milestone, day) in _milestones)
            output.WriteLine($"Day {day}: the player {milestone}.");
        foreach (var (league, places) in _rankings.Values)
            output.WriteLine($"League {league}: the player's place on each day was {string.Join(", ", places)}.");
        var me = GameState.Me;
        output.WriteLine(
            $"After {days} days: level {me.UserLevel}, league {Get<EndlessLeaderboardService>().LastScore?.LeagueId}, "
                + $"{me.Inventory.GetSoftCurrency()} coins, {me.Inventory.GetHardCurrency()} diamonds, all tasks done on {_allTasksDoneDays} days."
        );
    }
}
