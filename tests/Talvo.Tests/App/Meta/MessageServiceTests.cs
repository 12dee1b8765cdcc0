/*
 * Tests the inbox of MessageService: fetching, summing rewards, claiming, reading and deleting.
 * The Fetch helper sets the server time, prepares an answer and asks for messages, but a throttled
 * call never uses that answer. Changes are expected only once the server has agreed to them, which
 * the tests check by rejecting endpoints.
 */
using Talvo.Messaging;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.App;

public sealed class MessageServiceTests : LoggedInTest
{
    private readonly MessageService _inbox;

    public MessageServiceTests() => _inbox = Start(new MessageService());

    [Fact]
    public void Fetches_are_throttled_and_replace_known_messages_in_place()
    {
        Fetch("12:00:00", """{"id": 7, "status": 1}, {"id": 3, "status": 1}""");
        // 30 seconds after the last fetch is still too early, so nothing is sent and message 8
        // never arrives; 31 seconds is enough.
        Fetch("12:00:30", """{"id": 8}""");
        Fetch("12:00:31", """{"id": 7, "status": 2}""");

        // The second request names 3, the last message in the list, and not 7, the highest id.
        Assert.Equal(["""messages/get {"lastID":0}""", """messages/get {"lastID":3}"""], Server.TakeRequests());
        // Message 7 takes its new status but keeps its place, which leaves message 3 as the only
        // unread one.
        Assert.Equal([(7, 2), (3, 1)], _inbox.GetMessages().Select(message => (message.ID, message.Status)));
        Assert.Equal(1, _inbox.GetUnreadedMessageCount());
    }

    [Fact]
    public void After_a_failed_fetch_the_player_need_not_wait_to_try_again()
    {
        SetServerTime("2025-03-04 12:00:00");
        Server.Rejected.Add("messages/get");
        Finish(_inbox.GetMessagesFromServer(showsFailure: false));
        Assert.Empty(Gui.TakeMessages());

        // The clock has not moved, yet this request goes out: a failed fetch does not start the
        // waiting time. This time the failure is shown.
        Finish(_inbox.GetMessagesFromServer());
        Assert.Single(Gui.TakeMessages());

        Server.Rejected.Clear();
        Fetch("12:00:01", """{"id": 7}""");
        Assert.Single(_inbox.GetMessages());
    }

    [Fact]
    public void Rewards_sum_the_valid_attachments()
    {
        // These fields identify 12.1.1.1. The amount is left out so that each attachment can add
        // its own or have none.
        const string Diamonds = """ "kind": 12, "subkind": 1, "type": 1, "subid": 1""";
        Fetch(
            "12:00:00",
            $$"""{"id": 1, "attachments": [{{{Diamonds}}, "am": 50}, {{{Diamonds}}, "am": 5}, {{{Diamonds}}}, {"am": 9}, {"kind": 99, "am": 1}]}"""
        );

        var message = Assert.Single(_inbox.GetMessages());
        // The attachment without a kind and the one of kind 99 are dropped. The one without an
        // amount is kept but adds nothing, so the sum is 50 + 5 = 55.
        Assert.Equal(3, message.Attachments.Length);
        Assert.Equal(new() { [Id("12.1.1.1")] = 55 }, message.GetRewards());
    }

    [Fact]
    public void A_message_changes_only_as_the_server_confirms()
    {
        Fetch("12:00:00", """{"id": 1, "status": 1}""");
        var message = _inbox.GetMessages()[0];
        Server.Rejected.Add("messages/claim_attachments");
        Assert.False(Finish(_inbox.ClaimAttachments(1)));
        Assert.Equal((Message.STATE_UNREADED, 1), (message.Status, Gui.TakeMessages().Length));

        Server.Rejected.Clear();
        Finish(_inbox.ClaimAttachments(1));
        // Reading a message that is already claimed must not set its status back.
        Finish(_inbox.ReadMessage(1));
        Assert.Equal(Message.STATE_CLAIMED, message.Status);

        List<int> counts = [];
        _inbox._OnMessagesUpdated += messages => counts.Add(messages.Count);
        // This answer does not yet carry status 4, so the message stays and the update reports one
        // message.
        Finish(_inbox.DeleteMessage(1));
        Server.Responses["messages/delete"] = """{"status": 4}""";
        // Two deletions at once remove the message a single time and raise one update, with an
        // empty list.
        Finish(Task.WhenAll(_inbox.DeleteMessage(1), _inbox.DeleteMessage(1)));
        Assert.Equal([1, 0], counts);

        Server.Rejected.Add("messages/delete");
        // The message is already gone, so deleting it succeeds even though the server would reject
        // the request.
        Assert.True(Finish(_inbox.DeleteMessage(1)));
    }

    private void Fetch(string time, string messages)
    {
        SetServerTime($"2025-03-04 {time}");
        Server.Responses["messages/get"] = $$"""{"messages": [{{messages}}]}""";
        Finish(_inbox.GetMessagesFromServer());
    }
}
