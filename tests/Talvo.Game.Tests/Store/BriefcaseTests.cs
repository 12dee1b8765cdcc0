/*
 * Checks the screen that opens a briefcase, from the price on its buttons through the reveal of
 * each card to the final list. Most tests open the store, tap a card and follow the reveal by
 * looking for the scene objects "Opening", "Opened" and "OnNext". What was seen on the screen is
 * then compared with the final list, the wallet or the server. Rewards belong to the player as
 * soon as the purchase succeeds, so the reveal only displays them.
 */
using Korvat.Util;
using Talvo.GUI;
using MysteryBoxType = Talvo.Definitions.MysteryBoxType;

namespace Talvo.Game.Tests.Store;

public sealed class BriefcaseTests : StoreScreenTest
{
    private const uint CommonKey = (uint)CurrencyType.LootboxKeyCommonCurrency;

    /// <summary>
    /// Each access waits for the view, so reading it can advance the game.
    /// </summary>
    private static GUIMysteryBoxOpen View => WaitForView<GUIMysteryBoxOpen>();

    private static ItemDisplayModel RevealedCard => (ItemDisplayModel)View.Fields.DataRow.ItemSlot.Get()![0]!;

    [Fact]
    public void The_first_briefcase_reveals_each_reward_in_turn_then_lists_them_and_leaves_the_store()
    {
        OpenStore(StoreOpenType.MysteryBox);
        var expected = Wallet();
        Tap("OnBuy", WaitForView<GUIStoreBriefcases>().Controller!.GetSceneObjectByName("TutorialBox"));
        Assert.Null(View.SceneObject.FindInChildren("OnBuyMultiple"));

        // The double click checks that a hasty second click does not disturb the opening. The
        // wallet comparison below would show a second charge or reward.
        DoubleClick("ButtonOk");
        List<(uint Id, int Amount)> revealed = [];
        List<bool> showsRemaining = [];
        while (View.SceneObject.FindInChildren("Opened") == null)
        {
            WaitFor(() => View.ItemInfo.IsActiveInHierarchy);
            revealed.Add((RevealedCard.BalanceData!.ID, RevealedCard.Amount));
            showsRemaining.Add(View.SceneObject.FindInChildren("MysteryBoxIcon2") != null);
            // The top hit at the centre of the card has to be the button that goes on, so that a
            // tap on the card itself also works.
            var card = GuiActions.PixelOf(View.SceneObject.FindInChildren("Card")!.Transform.Position);
            Assert.Equal("OnNext", Gui.GetInputMgr().FindTopHit(card)?.Name);
            Tap("OnNext");
        }

        Assert.Equal(revealed, View.ItemList.Select(row => (row.ItemModel!.BalanceData!.ID, row.ItemModel.Amount)));
        // The icon for remaining cards is expected for all but the last: three different rewards
        // give true, true, false.
        Assert.Equal(revealed.Select(reward => reward != revealed[^1]), showsRemaining);
        revealed.ForEach(reward => expected[reward.Id] += reward.Amount);
        // Opening uses up the free box, so none may be left in the wallet.
        expected[(uint)CurrencyType.TutorialBoxCurrency] = 0;
        Assert.Equal(expected, Wallet());

        Tap("Opened/OnClose");
        WaitForView<BriefCasesContainer>();
        Assert.Empty(Shown<FreeItemsContainer>());
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(0.8f)]
    [InlineData(1)]
    public void An_impatient_player_sees_every_reward(float secondsBetweenTaps)
    {
        Open(MysteryBoxType.CommonBox);
        Tap("ButtonOk");
        WaitFor(() => View.SceneObject.FindInChildren("OnNext") != null);
        // The pixel is kept, because the button can be absent between two cards while the player
        // goes on tapping at the same place.
        var pixel = GuiActions.PositionOf("OnNext");

        List<uint> seen = [];
        for (var taps = 0; View.SceneObject.FindInChildren("Opened") == null; taps++)
        {
            // The limit stops the loop if the reveal does not get to its end.
            Assert.InRange(taps, 0, 20);
            Driver.Input.Tap(pixel);
            Run((int)(secondsBetweenTaps / Clock.FixedDelta));
            // A tap can fall into an animation in which no reward is readable. Only cards whose
            // details are visible count as seen.
            if (View.ItemInfo.IsActiveInHierarchy)
                seen.Add(RevealedCard.BalanceData!.ID);
        }

        // Comparing the sequences finds skipped cards as well as cards that stayed through two
        // taps.
        Assert.Equal(View.ItemList.Select(row => row.ItemModel!.BalanceData!.ID), seen);
    }

    /// <summary>
    /// A single briefcase costs 400 coins or one key, five cost 2000 coins or five keys. Two keys
    /// do not reduce the price of five, so the third case pays in coins and keeps both keys.
    /// </summary>
    [Theory]
    [InlineData(0, "ButtonOk", 400, 0)]
    [InlineData(2, "ButtonOk", 0, 1)]
    [InlineData(2, "OnBuyMultiple", 2000, 0)]
    [InlineData(5, "OnBuyMultiple", 0, 5)]
    public void A_briefcase_shows_the_price_that_it_charges_and_only_then_the_coins_in_it(int keysOwned, string button, int coins, int keys)
    {
        Give((CurrencyType.SoftCurrency, 2000), (CurrencyType.LootboxKeyCommonCurrency, keysOwned));
        Open(MysteryBoxType.CommonBox);
        // One of the two amounts is 0 in each case, so the sum is the number on the button.
        Assert.Equal(coins + keys, PriceOn(View.SceneObject, button));

        Tap(button);
        // Only the purchase for 2000 coins asks for confirmation, and its popup has to repeat the
        // same price.
        if (coins > 400)
        {
            var popup = WaitForView<GUIConfirmBuyPopup>().SceneObject;
            Assert.Equal(coins, PriceOn(popup));
            Tap("OnBuy", popup);
        }
        WaitFor(() => View.SceneObject.FindInChildren("Opening") != null);
        // During the opening the bar shows the price as paid, but not yet the coins won, which
        // would give the content away.
        AssertTopBarShows(2000 - coins);
        WaitFor(() => View.ItemInfo.IsActiveInHierarchy);
        // Skipping leads straight to the list, from which the coins won are read.
        Tap("OnSkip");

        var coinsWon = View.ItemList.Single(row => row.ItemModel!.BalanceData!.ID == Coins).ItemModel!.Amount;
        Assert.Equal((2000 - coins + coinsWon, keysOwned - keys), (Owned(Coins), Owned(CommonKey)));
        AssertTopBarShows(Owned(Coins));

        static void AssertTopBarShows(int coins) =>
            Assert.Equal(
                FormatUtil.FormatNumber(coins, shorten: false),
                Gui.Get<GUIMainNavigator>()!.Topbar.Fields.DataRow.SoftCurrency.AsString()
            );
    }

    [Fact]
    public void An_arrow_leads_to_the_fourth_free_briefcase_and_is_absent_while_all_fit()
    {
        Give((CurrencyType.LootboxKeyCommonCurrency, 1), (CurrencyType.LootboxKeySpecialCurrency, 1));
        OpenStore(StoreOpenType.MysteryBox);
        var section = WaitForView<FreeItemsContainer>();
        Assert.Null(section.SceneObject.FindInChildren("OnScrollRight"));

        // The third key adds the fourth free briefcase, which no longer fits and makes the arrow
        // appear.
        Give((CurrencyType.LootboxKeyLegendaryCurrency, 1));
        Tap("OnScrollRight");
        Run(30);

        Assert.Null(section.SceneObject.FindInChildren("OnScrollRight"));
        // The returned positions are not used. The calls check that the button to the left and the
        // fourth card can now be found.
        GuiActions.PositionOf("OnScrollLeft");
        GuiActions.PositionOf("OnBuy", section.MysteryboxFields[3].ItemSlot.SceneObject);
    }

    [Fact]
    public void After_a_refusal_the_single_button_returns_alone()
    {
        Finish(Menus.ShowMysteryBoxOpen(GameState.Me, (uint)MysteryBoxType.TutorialBox, isFree: true, maxPieces: 1));
        // The box is taken away on the server only. The client still offers it, so the tap leads
        // to a refusal.
        EditServerPlayer(player => player.Items[(uint)CurrencyType.TutorialBoxCurrency] = 0);

        Tap("ButtonOk");
        ConfirmFailure();

        Assert.Single(TakeErrors());
        GuiActions.PositionOf("ButtonOk");
        Assert.Null(View.SceneObject.FindInChildren("OnBuyMultiple"));
    }

    [Fact]
    public void Leaving_during_a_reveal_keeps_the_rewards_and_logs_nothing()
    {
        Open(MysteryBoxType.CommonBox);
        Tap("ButtonOk");
        // By now the purchase has gone through, so leaving can interrupt only the display.
        WaitFor(() => View.SceneObject.FindInChildren("Opening") != null);

        Press(KeyCode.Escape);
        // Three seconds pass, enough for leftovers of the abandoned reveal to run into the closed
        // view.
        Run(30, seconds: 0.1f);

        Assert.Single(Shown<BriefCasesContainer>());
        AssertClientMatchesServer();
    }

    [Fact]
    public void Escape_closes_the_list_of_contents_and_then_the_briefcase()
    {
        Open(MysteryBoxType.CommonBox);
        Tap("OnShowChances");

        // Each press closes one layer: first the list of contents, with the briefcase still open,
        // and then the briefcase.
        Press(KeyCode.Escape);
        Run(30);
        Assert.False(Shown<GUIMysteryBoxOpen>().Single().Fields.DataRow.ChancePopup.IsVisible());

        Press(KeyCode.Escape);
        WaitForView<BriefCasesContainer>();
    }

    private void Open(MysteryBoxType box)
    {
        OpenStore(StoreOpenType.MysteryBox);
        Tap("OnBuy", CardOf((uint)box));
    }
}
