/*
 * Checks that waiting for an HTTP response does not block the frame loop, using real time and a
 * server whose response is held back until the test releases it.
 */
using Korvat.Client.Network;
using Korvat.Json;
using Korvat.Network;

namespace Korvat.Tests;

public sealed class HttpAsyncTests() : ServiceTest(Options(withRealTime: true))
{
    [Fact]
    public void Frames_continue_while_a_response_is_awaited()
    {
        using var server = new TestServer();
        // Continuations run asynchronously so that SetResult does not run the server's code on the
        // test's thread.
        var gate = new TaskCompletionSource<TestResponse?>(TaskCreationOptions.RunContinuationsAsynchronously);
        server.Respond = _ => gate.Task;
        var http = new HttpService(server.Address, new WebRequestPresenter());

        var response = http.PostAsync(new("x", new JObject(), HttpContentType.Json), false, false, false, HttpContentType.None);
        // A hundred frames must pass while the request stays open; a blocking wait in the service
        // would hang here.
        Run(frames: 100);
        Assert.False(response.IsCompleted);

        gate.SetResult(TestResponse.Json("""{"a":1}"""));
        Assert.Equal("""{"a":1}""", Finish(response).Content!.Data.ToJson());
    }
}
