/*
 * Tests the inbox with a welcome letter that has coins attached. The constructor notes the coin
 * balance and then opens the inbox and the letter, so a test begins with the letter open and its
 * coins unclaimed. The claim tests, including those with a stopped server or a lost response, end
 * in AssertPaidOnceAndEmpty, which compares the coins with the noted balance.
 */
using Talvo.GUI;
using Talvo.Messaging;

namespace Talvo.Game.Tests.Meta;

public sealed class InboxTests : MetaScreenTest
{
    private const int WelcomeGift = 200;

    private readonly long _coinsBefore;

    public InboxTests()
    {
        _coinsBefore = Coins;
        TapAll("OnMessages", "OnRead");
    }

    private static long Coins => GameState.Me.Inventory.GetSoftCurrency();
    private static GUIMessages Inbox => View<GUIMessages>();

    [Fact]
    public void A_claimed_letter_pays_out_and_leaves_the_inbox_for_good()
    {
        Assert.Equal(0, ServiceLocator.Get<MessageService>().GetUnreadedMessageCount());
        Assert.Contains(TextsOf(Inbox), text => text.StartsWith("We are still looking") && text.EndsWith('…'));
        Assert.DoesNotContain("No mail", TextsOf(Inbox));

        Tap("OnClaim");
        AssertPaidOnceAndEmpty();
        Assert.Contains("No mail", TextsOf(Inbox));

        // The inbox is loaded anew after the restart, so a letter removed only on the screen would
        // reappear here.
        Restart();
        Tap("OnMessages");
        AssertPaidOnceAndEmpty();
    }

    [Fact]
    public void A_letter_that_was_read_is_marked_and_counted_until_its_items_are_claimed()
    {
        Tap("OnOk");
        // The badge shows 1 although the letter has been read, because it also counts letters
        // whose items are unclaimed.
        Assert.Equal((true, 1), (Inbox.MessageList[0].Status.IsVisible(), CountInTopBar()));

        TapAll("OnRead", "OnClaim");
        AssertPaidOnceAndEmpty();
        WaitFor(() => CountInTopBar() == 0);

        static int CountInTopBar() => CountOn(View<GUIMainNavigator>().Topbar.Fields.DataRow.MessagesBadge);
    }

    [Fact]
    public void The_newest_letter_is_on_top()
    {
        Tap("OnOk");

        // The letters are passed with ascending IDs, so the expected order 2, 1 has to come from
        // the controller.
        var letters = new[] { 1, 2 }.Select(id => new Message(Balance, new() { [ServerFields.ID] = id }));
        ((MessagesController)Inbox.Controller!).RefreshMessageScrollList([.. letters]);

        Assert.Equal([2, 1], Inbox.MessageList.Select(row => row.message.ID));
    }

    [Fact]
    public void The_letters_follow_a_change_of_language()
    {
        Press(KeyCode.Escape);
        Run(30);
        Finish(GameActions.SetLanguage("de"));
        Run(30);
        TapAll("OnOptions", "OnMessages");

        Assert.Contains(TextsOf(Inbox), text => text.StartsWith("Dein Schreibtisch"));
    }

    [Fact]
    public void A_claim_that_meets_a_stopped_server_pays_out_when_it_is_back()
    {
        Driver.Server.Stop();
        Tap("OnClaim");
        Reconnect();
        AssertPaidOnceAndEmpty();
    }

    [Fact]
    public void A_claim_whose_response_is_lost_pays_out_once()
    {
        Driver.Connection.DisturbNext("messages/claim_attachments", UnreliableConnection.Outcome.ResponseLost);
        Tap("OnClaim");
        AssertPaidOnceAndEmpty();
        AssertOnlyConnectionErrors();
    }

    private void AssertPaidOnceAndEmpty()
    {
        // The claim completes over several frames, so both conditions are awaited. The exact sum
        // then catches a missing payout as well as a double one: 500 coins must become 700, not
        // 900.
        WaitFor(() => !IsOpen<GUIMessagePopup>() && Inbox.MessageList.Count == 0);
        Assert.Equal(_coinsBefore + WelcomeGift, Coins);
    }
}
