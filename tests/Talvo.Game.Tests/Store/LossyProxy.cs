/*
 * Stands between a client and a server on a loopback address. The handler built in the constructor
 * decides for each request whether to lose it, calls Forward unless the request itself is to be
 * lost, and then either aborts the connection or copies the server's status and body back.
 * _hasLost turns true at the loss and stays true, so a later retry to the same endpoint gets
 * through.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Talvo.Game.Tests.Store;

/// <summary>Forwards POST requests to the game server, but breaks the connection of the first one to a given endpoint.</summary>
internal sealed class LossyProxy : IDisposable
{
    private readonly HttpClient _client = new();
    private readonly WebApplication _app;
    private volatile bool _hasLost;

    /// <param name="reachesServer">True loses the response, false the request.</param>
    public LossyProxy(string server, string endpoint, bool reachesServer)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        // Port 0 lets the system pick a free port, which Url can report once the constructor has
        // waited for the start.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        _app = builder.Build();
        _app.Run(async http =>
        {
            var isLost = !_hasLost && http.Request.Path == $"/{endpoint}";
            // A null response occurs only in the case that returns below. If reachesServer is
            // true, the server has already answered when the client sees the break.
            using var response = isLost && !reachesServer ? null : await Forward(server, http.Request);
            if (isLost)
            {
                _hasLost = true;
                http.Abort();
                return;
            }
            http.Response.StatusCode = (int)response!.StatusCode;
            http.Response.ContentType = "application/json";
            await response.Content.CopyToAsync(http.Response.Body);
        });
        // Start on the thread pool, because the calling thread's continuations only run during frames.
        Task.Run(() => _app.StartAsync()).GetAwaiter().GetResult();
    }

    public string Url => _app.Urls.Single();
    public bool HasLost => _hasLost;

    public void Dispose()
    {
        // The app goes first, because its handlers send through _client.
        Task.Run(() => _app.DisposeAsync().AsTask()).GetAwaiter().GetResult();
        _client.Dispose();
    }

    private async Task<HttpResponseMessage> Forward(string server, HttpRequest request)
    {
        using var message = new HttpRequestMessage(HttpMethod.Post, $"{server}{request.Path}");
        message.Content = new StreamContent(request.Body) { Headers = { ContentType = new("application/json") } };
        message.Headers.Add(GameRequests.IdempotencyKey, request.Headers[GameRequests.IdempotencyKey].ToArray());
        return await _client.SendAsync(message);
    }
}
