/*
 * Tests the item card together with its slot, tooltip, price texts and number animation. The
 * constructor builds a small host whose slot is bound by name to a data field; setting a model, a
 * number or null in that field creates, updates or closes the card. The tests look the card and
 * the tooltip up afresh after each step, as both come and go, and keep a reference only where they
 * check that an object survives or is destroyed.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Balance;
using Talvo.Game.Tests.Screens;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class ItemCardTests : ScreenTest
{
    private readonly SceneObject _host = new("Host");
    private readonly DataField _field;

    public ItemCardTests()
    {
        // The hub has an item card of its own.
        Finish(GameActions.LeaveHub());
        // The host stays inactive until the slot has both names and the container is added, so the
        // slot does not start half configured.
        _host.IsActive = false;
        _host.Transform.SetParent(Gui.SafeArea, keepWorldPose: false);
        _host.Transform.LocalPosition = new(0, 0, -500);
        var slot = _host.Add<ItemDisplaySlot>();
        // The two names form the path from the container to the field: Rewards on Host, then Slot
        // on the list. A wrong name would leave the slot without its data.
        slot.SetDataModelName(nameof(Host.Rewards));
        slot.SetFieldName(nameof(RewardItemList.Slot));
        _field = _host.Add<Host>().Rewards.DataRow.Slot;
        _host.IsActive = true;
    }

    private static TooltipItemFields? Tooltip => Objects.Find<GUITooltipItem>()?.Fields.DataRow;

    private GUIItemDisplay? Card => _host.GetInChildren<GUIItemDisplay>();
    /// <summary>
    /// Includes inactive labels, so the text can be read even while the amount is hidden.
    /// </summary>
    private string ShownAmount => Card!.Fields.DataRow.Amount.SceneObject!.GetInChildren<TextLabel>(includeInactive: true)!.Text;

    [Fact]
    public void A_slot_keeps_one_card_for_successive_models_and_closes_it_on_null()
    {
        var coins = Item(CurrencyType.SoftCurrency, 25_000);
        _field.Set(coins);
        var card = Card!;
        var coinFrame = card.Frame.Sprite;
        Assert.Equal("x25K", ShownAmount);

        // A plain number goes into the amount of the current model, from 25,000 to 7, but the card
        // does not redraw its text.
        _field.Set(7);
        Assert.Equal(("x25K", 7), (ShownAmount, coins.Amount));

        _field.Set(Item(CurrencyType.HardCurrency, 0));
        Assert.Same(card, Card);
        Assert.NotSame(coinFrame, card.Frame.Sprite);
        Assert.False(card.Fields.DataRow.Amount.IsVisible());

        // Null closes the card, and one more frame has to pass before the object is gone.
        _field.SetSingleValue(null);
        Run();
        Assert.False(card.Exists());

        // The model kept the 7 set above, so the new card shows it although the old one never did.
        _field.Set(coins);
        Assert.Equal("x7", ShownAmount);
    }

    [Fact]
    public void A_card_forgets_the_lock_and_the_highlight_of_its_previous_model()
    {
        // Only the balance data is taken from this first model, because Item offers no way to ask
        // for the lock check.
        var token = Item(CurrencyType.CharacterCardCurrencyYarlaCharacterSkin2, 30).BalanceData;
        _field.Set(new ItemDisplayModel(token, 30, needCheckLock: true) { NeedClaimableVFX = true });
        var icon = Card!.Fields.DataRow.Icon.SceneObject!.Get<SpriteRenderer>()!;
        var highlight = Card.VFX_ClaimableParent.SceneObject.GetInChildren<ClipPlayer>()!;
        Assert.Equal((0, true), (icon.Color.A, highlight.IsPlaying));

        // The icon and the highlight were fetched from the card before this change. The same
        // objects have to return to full opacity and stop playing, since the card is reused.
        _field.Set(Item(CurrencyType.SoftCurrency, 1));
        Assert.Equal((1, false), (icon.Color.A, highlight.IsPlaying));
    }

    [Fact]
    public void A_tap_runs_the_models_action_until_the_card_is_destroyed_with_its_host()
    {
        var taps = 0;
        var model = new ItemDisplayModel(Item(CurrencyType.SoftCurrency, 1).BalanceData, 1, onBackground: _ => taps++);
        _field.Set(model);
        Tap("OnBackground");
        Assert.Equal(1, taps);
        // A model with an action of its own runs that action instead of opening the tooltip.
        Assert.Null(Tooltip);

        Objects.DestroyNow(_host);
        // No card is left to tap, so the event is raised directly. The count stays at 1 only if
        // the destroyed card has stopped listening.
        model.OnBackground.Raise(model);
        Assert.Equal(1, taps);
    }

    [Theory]
    [InlineData("tap on the card")]
    [InlineData("long press on the card")]
    [InlineData("press elsewhere")]
    [InlineData("wheel")]
    [InlineData("back key")]
    [InlineData("refresh")]
    [InlineData("card closed")]
    public void A_tooltip_closes_and_the_next_tap_opens_it_again(string cause)
    {
        _field.Set(Item(CurrencyType.SoftCurrency, 1));
        TapCard();
        Assert.NotNull(Tooltip);
        // Taken while the card still exists, for the long press below. That is a drag that starts
        // and ends here and so holds still for 20 frames.
        var card = GuiActions.PositionOf("OnBackground", _host);

        if (cause == "tap on the card")
            TapCard();
        else if (cause == "long press on the card")
            Driver.Input.Drag(card, card, frames: 20);
        else if (cause == "press elsewhere")
            Driver.Input.Tap(new(2, Screen.Height / 2));
        else if (cause == "wheel")
            Driver.Input.Scroll(new(2, Screen.Height / 2), notches: -1);
        else if (cause == "back key")
            Press(KeyCode.Escape);
        else
            _field.SetSingleValue(cause == "refresh" ? Item(CurrencyType.HardCurrency, 1) : null);
        // Gives the tooltip time to finish closing.
        Run(30);
        Assert.Null(Tooltip);

        // Only the case that closed the card gets here without one and needs a new model before
        // the next tap.
        if (Card == null)
            _field.Set(Item(CurrencyType.SoftCurrency, 1));
        TapCard();
        Assert.NotNull(Tooltip);
    }

    [Fact]
    public void The_tooltip_of_a_token_describes_its_agent_and_only_it_has_a_class_line()
    {
        _field.Set(Item(CurrencyType.CharacterCardCurrencyYarlaCharacterSkin1, 1));
        TapCard();
        // The rarity field carries the class line of an agent token; for other items it is hidden,
        // as the coins below show.
        Assert.Equal(
            ("Yarla", "Type: Agent card", true),
            (Tooltip!.Name.AsString(), Tooltip.TypeName.AsString(), Tooltip.Rarity.IsVisible())
        );
        Assert.Matches(@"^Class: \w+", Tooltip.Rarity.AsString());

        // A new model closes the open tooltip, so the next tap opens one for the coins.
        _field.Set(Item(CurrencyType.SoftCurrency, 1));
        TapCard();
        Assert.Equal(("Coins", false), (Tooltip!.Name.AsString(), Tooltip.Rarity.IsVisible()));
    }

    [Fact]
    public void Every_item_that_can_be_a_reward_has_an_icon_and_a_name()
    {
        var items = ServiceLocator
            .Get<BalanceService>()
            .Currencies.Rows.Values.Where(item => !item.IsIAP() && !item.IsVideo() && !item.IsTapJoy());

        // Rejects a missing icon as well as one whose texture is a single pixel wide. The
        // description is the failure message, so it tells which item is at fault.
        Assert.All(
            items.Select(item => new ItemDisplayModel(item, 1)),
            model => Assert.True(model.GetIcon() is { Texture.Width: > 1 } && model.GetName() != "", model.BalanceData!.Desc)
        );
    }

    [Fact]
    public void Prices_read_according_to_their_currency()
    {
        (CurrencyType Currency, int Price, string Text)[] cases =
        [
            (CurrencyType.SoftCurrency, 1500, @"^1,500 ?<sprite=0>$"),
            (CurrencyType.HardCurrency, 0, "^Free$"),
            (CurrencyType.Material11Currency, 30, @"^12 / 30<sprite=\d+>$"),
            (CurrencyType.XPCurrency, 1500, @"^x1,500 ?<sprite=\d+>$"),
            (CurrencyType.LootboxKeyCommonCurrency, 1, "^Free$"),
            (CurrencyType.IAPStoreHCPack1Currency, 1, @"^\$0.99 ?$"),
        ];
        _field.Set(Item(CurrencyType.SoftCurrency, 1));

        foreach (var (currency, price, text) in cases)
        {
            // The owned amount of 12 is passed in each case but appears only in the material
            // price, as "12 / 30".
            ServiceLocator.Get<GUIService>().SetPrice(Card!.Fields.DataRow.Amount, iconField: null, (uint)currency, price, amount: 12);
            Assert.Matches(text, ShownAmount);
        }
    }

    [Fact]
    public void A_number_counts_up_in_real_time_and_ends_on_its_target()
    {
        // With game time stopped, the number can advance only by real time.
        Clock.TimeScale = 0;
        var amount = new DataField([]);

        var counting = ServiceLocator.Get<GUIService>().PlayNumberCounting(amount, number: 1000, speed: 2, numberFrom: 200);
        Run(5, seconds: 0.05f);
        // At speed 2 the count takes half a second. After 5 × 0.05 = 0.25 s it is halfway from 200
        // to 1000, at about 600, and the range allows 50 either way.
        Assert.InRange(int.Parse(amount.AsString()), 550, 650);
        // Brings the total to 0.55 s, just past the end, so the task must be complete and the text
        // exactly the target.
        Run(6, seconds: 0.05f);

        Assert.Equal((true, "1,000"), (counting.IsCompleted, amount.AsString()));
    }

    private static ItemDisplayModel Item(CurrencyType type, int amount) =>
        new(ServiceLocator.Get<BalanceService>().GetBalanceData((uint)type), amount);

    private void TapCard() => Tap("OnBackground", within: _host);

    /// <summary>
    /// Supplies the named data that the slot in the constructor binds to.
    /// </summary>
    private sealed class Host : BaseDataContainer
    {
        public DataModel<RewardItemList> Rewards = new();
    }
}
