/*
 * Holds back the server's answer behind a gate and checks that frames still run and that the post
 * completes once the gate opens.
 */
using Korvat.Client.Network;
using Korvat.Json;
using Korvat.Network;

namespace Korvat.Tests;

public sealed class HttpBesideFramesTests() : ServiceTest(Options(withRealTime: true))
{
    [Fact]
    public void Frames_go_on_while_an_answer_is_awaited()
    {
        using var server = new TestServer();
        // Without this option the server's continuation could run inside SetResult, on the thread
        // that drives the frames.
        var gate = new TaskCompletionSource<Answer?>(TaskCreationOptions.RunContinuationsAsynchronously);
        server.Respond = _ => gate.Task;
        var http = new HttpService(server.Address, new WebRequestPresenter());

        var answer = http.PostAsync(new("x", new JObject(), HttpContentType.Json), false, false, false, HttpContentType.None);
        Run(frames: 100);
        // Proves that the frames ran during the wait and not after an early answer.
        Assert.False(answer.IsCompleted);

        gate.SetResult(Answer.Json("""{"a":1}"""));
        Assert.Equal("""{"a":1}""", Finish(answer).Content!.Data.ToJson());
    }
}
