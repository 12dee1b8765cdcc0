/*
 * Tests how ReviveManager offers, sells and counts revives, and in which order it asks pushed
 * revive sources. The constructor sets up a user with plenty of coins and a manager with fixed
 * limits, then calls Init; each test drives that manager and checks its results. Purchases go to
 * the test server, whose requests and rejections the tests use, while Source takes the place of
 * real revive sources and logs each attempt.
 */
using Korvat.Core;
using Talvo.Ads;
using Talvo.Definitions;
using Talvo.Revive;
using Talvo.Tests.App;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.RunLogic;

/// <summary>Revives cost 10, 20 and 30 coins; the fourth price is never offered.</summary>
public class ReviveManagerTests : AppTest
{
    private readonly ReviveManager _revives;

    public ReviveManagerTests()
        : base(
            """
            {"ReviveItem": {"kind": 25, "prototypes": [
                {"id": 25.1.1.1, "order": 1, "refprice1types": [12.1.1.2], "price1values": [10]},
                {"id": 25.1.1.2, "order": 2, "refprice1types": [12.1.1.2], "price1values": [20]},
                {"id": 25.1.1.3, "order": 3, "refprice1types": [12.1.1.2], "price1values": [30]},
                {"id": 25.1.1.4, "order": 4, "refprice1types": [12.1.1.2], "price1values": [40]}]}}
            """
        )
    {
        ServiceLocator.Bind<AdService>(BindType.Lazy);
        Service<UserService>().Init(1);
        Service<UserService>().InitInventory();
        // The inventory exists only after InitInventory. An amount of 1000 far exceeds the 10 + 20
        // + 30 = 60 spent here, so money is not what ends the purchases.
        Service<UserService>().Me.Inventory.SetItem(new(12, 1, 2, 1, 1000));
        // Paid levels count from 0, so a limit of 3 allows levels 0, 1 and 2. MaxRevive is out of
        // reach, which leaves the paid level as the limit under test.
        _revives = new()
        {
            _reviveData = new ReviveData
            {
                MaxRevive = int.MaxValue,
                MaxPaidReviveLevel = 3,
                MaxVideoReviveCount = 1,
            },
        };
        _revives.Init();
    }

    [Fact]
    public void Each_revive_costs_more_until_there_are_no_more()
    {
        for (var level = 0; level < 3; level++)
        {
            Assert.Equal(new(level, CanBuyRevive: true, CanWatchVideo: false), _revives.BuildConstraits());
            Assert.Equal(ReviveResult.BoughtRevive, Finish(_revives.BuyRevive()));
            Assert.Contains($"{Id($"25.1.1.{level + 1}")}", Assert.Single(Server.TakeRequests()));
        }
        Assert.False(_revives.CanRevive());
    }

    [Fact]
    public void A_revive_that_fails_ends_the_run_and_still_counts()
    {
        Server.Rejected.Add($"{ServerEndpointGroups.INVENTORY}/{ServerEndpoints.BUY_AND_USE_ITEM}");
        Assert.Equal(ReviveResult.NoRevive, Finish(_revives.BuyRevive()));
        Assert.Equal(ReviveResult.NoRevive, Finish(_revives.WatchReviveVideo()));
        // One failed purchase and one failed video make 2: attempts are counted, not successes.
        Assert.Equal(2, _revives.GetReviveTimes());
    }

    [Fact]
    public void Revive_sources_are_tried_newest_first_in_their_own_phase()
    {
        List<string> tried = [];
        _revives.PushRevive(new Source("pigeon", true, ReviveResult.Pipsa, tried));
        _revives.PushRevive(new Source("chance", true, ReviveResult.NoRevive, tried));
        _revives.PushRevive(new Source("paused", false, ReviveResult.NoRevive, tried));

        Assert.Equal(ReviveResult.Pipsa, Finish(_revives.GameTimeRevive()));
        // The last pushed source, "chance", yields NoRevive, so the search goes on to "pigeon" and
        // stops there. "paused" is left out because its IsGameTime is false.
        Assert.Equal(["chance", "pigeon"], tried);
        Assert.Equal(ReviveResult.NoRevive, Finish(_revives.AutoRevive(gameTime: false)));
        Assert.Equal("paused", tried[^1]);
    }

    private sealed class Source(string name, bool isGameTime, ReviveResult result, List<string> tried) : IRevive
    {
        public bool IsGameTime() => isGameTime;

        public Task<ReviveResult> Revive()
        {
            // The name is logged before the result is returned, so the shared list also shows
            // attempts that yield no revive.
            tried.Add(name);
            return Task.FromResult(result);
        }
    }
}
