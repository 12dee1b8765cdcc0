/*
 * Checks that a request which arrives more than once takes effect once. Two tests repeat a run
 * under the same key, one after a restart and one with overlapping requests, and use the trlogid
 * of a further run to see how many were counted. The last one covers requests without a key and
 * compares the stored state of the player before and after the repetition.
 */
using System.Net;

namespace Talvo.Server.Tests;

public sealed class RepeatedRequestTests : ServerTest
{
    [Fact]
    public async Task A_run_that_is_sent_again_with_its_key_counts_once_and_gets_the_same_response()
    {
        var (run, key) = (RequestBodies.CompleteLevel(), $"{Guid.NewGuid()}");
        var first = await Player.Send("episode/complete_level", run, key);
        Restart();
        await Player.Login();

        var second = await Player.Send("episode/complete_level", run, key);
        var next = await Player.Send("episode/complete_level", run, $"{Guid.NewGuid()}");

        Assert.Equal(first.ToJson(), second.ToJson());
        // If the first run has number 7, the next must have 8; a repetition that was counted would
        // make it 9.
        Assert.Equal((int)first["trlogid"] + 1, (int)next["trlogid"]);
    }

    [Fact]
    public async Task Repetitions_that_overlap_run_once()
    {
        var key = $"{Guid.NewGuid()}";

        var responses = await Task.WhenAll(
            Enumerable.Range(0, 8).Select(_ => Player.Send("episode/complete_level", RequestBodies.CompleteLevel(), key))
        );

        Assert.Single(responses.Select(response => response.ToJson()).Distinct());
        var next = await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        Assert.Equal((int)responses[0]["trlogid"] + 1, (int)next["trlogid"]);
    }

    /// <summary>The client sends these requests without an idempotency key.</summary>
    [Fact]
    public async Task What_the_client_does_not_protect_against_repetition_changes_nothing_the_second_time()
    {
        await Player.Send("endless_event/send_score", RequestBodies.SendScore(1500));
        Clock.Now = Clock.Now.AddDays(7);
        await Player.Login();

        foreach (var endpoint in GameRequests.ReadOnlyEndpoints.Except(["account/register", "account/login"]))
        {
            // The first call may still change something, so the state is read only after it.
            // Endpoints that refuse an empty request are skipped.
            if (await Player.Post(endpoint) is (HttpStatusCode.BadRequest, _))
                continue;
            var before = ReadState();
            await Player.Send(endpoint);
            Assert.True(before == ReadState(), $"{endpoint} changes the player.");
        }
    }

    /// <summary>
    /// Has no condition because the database holds a single player in this test.
    /// </summary>
    private string ReadState() => (string)Execute("SELECT state FROM player")!;
}
