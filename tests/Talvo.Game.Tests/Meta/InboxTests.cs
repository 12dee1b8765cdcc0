using Korvat.Client.Network;
using Talvo.Game.Tests.Store;
using Talvo.GUI;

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
        Assert.Equal(0, ServiceLocator.Get<Messaging.MessageService>().GetUnreadedMessageCount());
        Assert.Contains(TextsOf(Inbox), text => text.StartsWith("Your desk") && text.EndsWith('…'));
        Assert.DoesNotContain("No mail", TextsOf(Inbox));

        Tap("OnClaim");
        AssertPaidOnceAndEmpty();
        Assert.Contains("No mail", TextsOf(Inbox));

        Restart();
        Tap("OnMessages");
        AssertPaidOnceAndEmpty();
    }

    [Fact]
    public void A_letter_whose_claim_failed_keeps_its_items()
    {
        Driver.Server.Stop();
        Tap("OnClaim");
        Reconnect();
        Assert.Equal((_coinsBefore, 1), (Coins, Inbox.MessageList.Count));

        TapAll("OnRead", "OnClaim");
        AssertPaidOnceAndEmpty();
    }

    [Fact]
    public void After_a_lost_response_the_letter_pays_out_once_and_can_be_deleted()
    {
        var http = ServiceLocator.Get<IHttpService>();
        using LossyProxy proxy = new(http.HostName!, "messages/claim_attachments", reachesServer: true);
        http.HostName = proxy.Url;
        Tap("OnClaim");
        Reconnect();
        Assert.Equal(_coinsBefore + WelcomeGift, Coins);

        Run(1, seconds: 31);
        TapAll("OnRefresh", "OnRead", "OnDelete");
        AssertPaidOnceAndEmpty();
    }

    private void AssertPaidOnceAndEmpty()
    {
        WaitFor(() => !IsOpen<GUIMessagePopup>() && Inbox.MessageList.Count == 0);
        Assert.Equal(_coinsBefore + WelcomeGift, Coins);
    }
}
