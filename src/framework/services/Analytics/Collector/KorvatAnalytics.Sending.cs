using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Korvat.Analytics.Internal;
using Korvat.Json;
using Korvat.Network;
using Stage;

namespace Korvat.Analytics;

/// <content>Sends batches every ten seconds, or sooner when many events are queued, and backs off after failures.</content>
public sealed partial class KorvatAnalytics
{
    private const int TimeoutSecondsForSend = 10;
    private const int MaxEventSize = 10;
    private const int TimeoutMS = 1000;
    private const int MaxTimeoutMS = 240_000;

    private static readonly HttpClient Client = new() { Timeout = TimeSpan.FromSeconds(3) };

    private Thread? _thread;
    private CancellationTokenSource _stop = new();
    private DateTime _lastSendTime;

    private void StartWorkerThread()
    {
        if (_thread is not null)
            return;
        _stop = new();
        _thread = new(SendDataWorker) { Name = "Analytics Send Thread", IsBackground = true };
        _thread.Start();
    }

    /// <summary>Cancels a request in flight; its events return to the queue.</summary>
    private void StopWorkerThread()
    {
        if (_thread is null)
            return;
        _stop.Cancel();
        _thread.Join();
        _thread = null;
    }

    private void SendDataWorker()
    {
        var stop = _stop.Token;
        var pause = TimeoutMS;
        while (!stop.IsCancellationRequested)
        {
            if (_events.Count > MaxEventSize || (Clock.UtcNow - _lastSendTime).TotalSeconds > TimeoutSecondsForSend)
                pause = SendData(stop) ? TimeoutMS : Math.Min(pause + TimeoutMS, MaxTimeoutMS);
            stop.WaitHandle.WaitOne(pause);
        }
    }

    /// <summary>Sends the oldest events. If sending fails, they go to the end of the queue.</summary>
    internal bool SendData(CancellationToken stop)
    {
        _lastSendTime = Clock.UtcNow;
        var batch = new List<AnalyticsEvent>();
        while (batch.Count <= MaxEventSize && _events.TryDequeue(out var next))
            batch.Add(next);
        if (batch.Count == 0)
            return true;
        try
        {
            Post(batch, stop);
            return true;
        }
        catch (Exception exception)
        {
            if (!stop.IsCancellationRequested)
                EngineLog.Error("Exception sending data", exception);
            batch.ForEach(_events.Enqueue);
            return false;
        }
    }

    private void Post(List<AnalyticsEvent> batch, CancellationToken stop)
    {
        var body = new JObject { ["Events"] = new JArray(batch.Select(next => next.ToJson())) };
        using var request = new HttpRequestMessage(HttpMethod.Post, CollectionUri + "analytics/track");
        request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", AccessToken);
        request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body.ToJson())) { Headers = { { "Content-Type", MimeTypes.Json } } };
        using var response = Client.Send(request, HttpCompletionOption.ResponseHeadersRead, stop);
        if (response.StatusCode != HttpStatusCode.OK)
            throw new HttpRequestException($"The collector responded with {response.StatusCode}.");
    }
}
