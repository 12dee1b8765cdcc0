using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Talvo.Game.Tests.Store;

/// <summary>Forwards POST requests to the game server, and delays, refuses or loses those that a test chooses.</summary>
internal sealed class LossyProxy : IDisposable
{
    private const float DelaySeconds = 4;

    private readonly HttpClient _client = new();
    private readonly WebApplication _app;
    private volatile bool _hasLost;

    /// <summary>Breaks the connection of the first request to that endpoint.</summary>
    /// <param name="reachesServer">True loses the response, false the request.</param>
    public LossyProxy(string server, string endpoint, bool reachesServer)
        : this(server, Once(endpoint, reachesServer ? RequestFate.ResponseLost : RequestFate.RequestLost)) { }

    /// <param name="fateOf">Takes the endpoint of each request, on another thread.</param>
    public LossyProxy(string server, Func<string, RequestFate> fateOf)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        _app = builder.Build();
        _app.Run(http => Respond(server, http, fateOf(http.Request.Path.Value![1..])));
        // Start on the thread pool, because the calling thread's continuations only run during frames.
        Task.Run(() => _app.StartAsync()).GetAwaiter().GetResult();
    }

    public string Url => _app.Urls.Single();
    public bool HasLost => _hasLost;

    public void Dispose()
    {
        Task.Run(() => _app.DisposeAsync().AsTask()).GetAwaiter().GetResult();
        _client.Dispose();
    }

    private static Func<string, RequestFate> Once(string endpoint, RequestFate fate)
    {
        var attempts = 0;
        return path => path == endpoint && ++attempts == 1 ? fate : RequestFate.Forwarded;
    }

    /// <summary>The delay is measured by the game's clock. It ends early if that clock has stopped, so that the proxy can be disposed.</summary>
    private static Task Delay()
    {
        var due = Clock.RealTime + DelaySeconds;
        return Task.Run(() => SpinWait.SpinUntil(() => Clock.RealTime >= due, TimeSpan.FromSeconds(DelaySeconds)));
    }

    private async Task Respond(string server, HttpContext http, RequestFate fate)
    {
        http.Response.ContentType = "application/json";
        if (fate == RequestFate.Refused)
        {
            http.Response.StatusCode = (int)HttpStatusCode.InternalServerError;
            await http.Response.WriteAsync(new JObject { [ServerFields.ERROR_CODE] = (int)TalvoServerErrorCode.UnknownError }.ToJson());
            return;
        }

        if (fate == RequestFate.Delayed)
            await Delay();
        using var response = fate == RequestFate.RequestLost ? null : await Forward(server, http.Request);
        if (fate is RequestFate.RequestLost or RequestFate.ResponseLost)
        {
            _hasLost = true;
            http.Abort();
            return;
        }

        http.Response.StatusCode = (int)response!.StatusCode;
        await response.Content.CopyToAsync(http.Response.Body);
    }

    private Task<HttpResponseMessage> Forward(string server, HttpRequest request) =>
        _client.PostAsync(
            $"{server}{request.Path}",
            new StreamContent(request.Body) { Headers = { ContentType = new("application/json") } }
        );
}
