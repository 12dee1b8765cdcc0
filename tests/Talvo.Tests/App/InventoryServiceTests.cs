/*
 * Checks how server responses change the player's inventory and which events follow, and how
 * purchases are sent. The constructor initialises player 1001 and records the inventory events in
 * order, keeping the last reported gains in _gains. Tests either push a response in through
 * Receive or make a purchase and inspect the requests. The Coins and Diamonds texts are reused as
 * item entries in these responses.
 */
using Talvo.Definitions;
using Talvo.Events;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.App;

public sealed class InventoryServiceTests : AppTest
{
    /// <summary>
    /// "am" is the new total and "oldam" the one before, so this entry is a gain of 50, while
    /// Diamonds is a loss of 2.
    /// </summary>
    private const string Coins = """{"kind": 12, "subkind": 1, "type": 1, "subid": 2, "am": 150, "oldam": 100}""";
    private const string Diamonds = """{"kind": 12, "subkind": 1, "type": 1, "subid": 1, "am": 7, "oldam": 9}""";

    private readonly InventoryService _inventory;
    private readonly UserService _user;
    private readonly List<string> _events = [];
    private InventoryChanges? _gains;

    public InventoryServiceTests()
        : base("""{"ReviveItem": {"kind": 38, "prototypes": [{"id": 38.1.1.1, "refprice1types": [12.1.1.1], "price1values": [5]}]}}""")
    {
        _inventory = Service<InventoryService>();
        _user = Service<UserService>();
        _user.Init(1001);
        _user.InitInventory();
        var hub = EventLocator.Find<UserEvents>();
        hub.InventoryWillUpdate.AddListener(() => _events.Add("will update"));
        hub.InventoryUpdated.AddListener(() => _events.Add("updated"));
        // The handler must return a task; a completed one lets the update go on at once.
        hub.InventoryItemsBought.AddListener(gains =>
        {
            _events.Add("bought");
            _gains = gains;
            return Task.CompletedTask;
        });
    }

    [Fact]
    public void Any_response_can_grant_items_with_a_reason()
    {
        Receive(
            $$"""{"trlogid": 7, "i": [{{Coins}}, {{Diamonds}}], "irewards": {"LevelReward": [{{Coins}}, {{Diamonds}}, {{Coins}}] } }"""
        );

        Assert.Equal((150, 7), (_user.Me.Inventory.GetSoftCurrency(), _user.Me.Inventory.GetHardCurrency()));
        Assert.Equal(["will update", "bought", "updated"], _events);
        // Coins is listed twice under the reason but counts once, as 50. The diamonds went down,
        // so they are no gain, although the total above is updated.
        Assert.Equal(new() { [Id("12.1.1.2")] = 50 }, _gains!.SeparatedChangedItems[InventoryChangeType.LevelReward]);
        Assert.Equal(7, _inventory.LastTransactionLogId);
    }

    [Fact]
    public void Gains_for_two_reasons_add_up_and_an_unknown_reason_costs_only_itself()
    {
        const string more = """{"kind": 12, "subkind": 1, "type": 1, "subid": 2, "am": 200, "oldam": 150}""";
        Receive($$"""{"i": [{{more}}], "irewards": {"LevelReward": [{{Coins}}], "Luck": [{{Coins}}], "FirstLevelReward": [{{more}}] } }""");

        // Coins rises from 100 to 150 for one reason and from 150 to 200 for the other: 50 + 50 =
        // 100. The unknown "Luck" adds nothing and logs one error.
        Assert.Equal(new() { [Id("12.1.1.2")] = 100 }, _gains!.GetAllChangedItems());
        Assert.Contains("Luck", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// The @ stands for the Coins entry. Rewards alone change nothing if "i" is empty, and a
    /// response that names another player is ignored. A valid change raises three events, the
    /// others none.
    /// </summary>
    [Theory]
    [InlineData("""{"i": [], "irewards": {"LevelReward": [@]}}""", 0)]
    [InlineData("""{"uid": 1001, "i": [@]}""", 150)]
    [InlineData("""{"uid": 1002, "i": [@]}""", 0)]
    [InlineData("""{"ouid": 1002, "i": [@]}""", 0)]
    [InlineData("""{"oguid": "x", "i": [@]}""", 0)]
    public void Only_responses_about_this_player_change_the_inventory(string response, int coins)
    {
        Receive(response.Replace("@", Coins));

        Assert.Equal(coins, _user.Me.Inventory.GetSoftCurrency());
        Assert.Equal(coins > 0 ? 3 : 0, _events.Count);
    }

    [Fact]
    public void An_agent_that_was_bought_is_selected()
    {
        Receive("""{"set": [{"type": 2, "ref": 0, "value": "0"}]}""");
        var rank = Balance.CharacterSkinLevels.Get(Id("19.1.2.1"));
        var ranked = 0u;
        Server.Responses["inventory/buy_character"] = $$"""{"character_levels": [{"characterID": {{Id("3.1.1.2")}}, "level": 1}]}""";
        EventLocator.Find<UserEvents>().CharacterRankUp.AddListener(agent => ranked = agent.ID);

        Finish(_inventory.Buy(rank, 0, default, 1, payment: null));
        // The selection may come after Buy has finished, so the test waits for it before counting
        // the requests: the purchase and one more.
        Finish(Wait.Until(() => _user.Me.Settings.SelectedCharacter.ID == Id("3.1.1.2")).AsTask());

        Assert.Equal(Id("3.1.1.2"), ranked);
        var requests = Server.TakeRequests();
        Assert.Equal(2, requests.Length);
        Assert.StartsWith($$"""inventory/buy_character {"ref":{{rank.ID}},"pi":0""", requests[0]);
    }

    [Fact]
    public void A_revive_is_sold_only_if_affordable_and_available()
    {
        // With no diamonds the price of 5 cannot be paid: a message appears and nothing is sent.
        Assert.False(Finish(_inventory.BuyAndUseRevive(0)));
        Assert.Empty(Server.TakeRequests());
        Assert.Single(Gui.TakeMessages());

        Receive($$"""{"i": [{{Diamonds}}]}""");
        Assert.True(Finish(_inventory.BuyAndUseRevive(0)));
        Assert.StartsWith("inventory/buy_and_use_item", Assert.Single(Server.TakeRequests()));
        // The item has a single price, for index 0, so a second revive is not on offer.
        Assert.False(_inventory.HasEnoughMoneyToRevive(1));
    }
}
