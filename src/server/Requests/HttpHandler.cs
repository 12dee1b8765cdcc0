using System.Diagnostics;
using System.Net;
using System.Text;
using Korvat.Network;
using Microsoft.AspNetCore.Http;
using Stage;

namespace Talvo.Server.Requests;

/// <summary>
/// Serves downloads (GET) and game requests (POST). The Host header must be the loopback address, so that web pages cannot reach the
/// server. The client treats any status other than 200, 400 and 500 as a connection failure.
/// </summary>
internal sealed class HttpHandler(GameContext game)
{
    private const string AssetFolder = "/assets";
    private const int MaxBodyBytes = 1024 * 1024;

    private readonly RequestDispatcher _dispatcher = new(game);

    public async Task Respond(HttpContext http)
    {
        var started = Stopwatch.GetTimestamp();
        var outcome = "succeeded";
        try
        {
            await Serve(http);
        }
        catch (TalvoException rejection)
        {
            outcome = $"rejected with {(int)rejection.ErrorCode}: {rejection.Message}";
            await Send(http, HttpStatusCode.BadRequest, Error(rejection.ErrorCode));
        }
        catch (OperationCanceledException)
        {
            outcome = "was aborted";
        }
        catch (Exception exception) when (!http.RequestAborted.IsCancellationRequested)
        {
            outcome = "failed";
            if (exception is DataFolderException)
                EngineLog.Warn($"The player database is unusable: {exception.InnerException?.Message}");
            else
                EngineLog.Error($"{http.Request.Path.ToUriComponent()} failed", exception);
            await Send(http, HttpStatusCode.InternalServerError, Error(TalvoServerErrorCode.UnknownError));
        }
        // Bodies and query strings may contain credentials and are never logged.
        EngineLog.Write($"{http.Request.Path.ToUriComponent()} {outcome} in {Stopwatch.GetElapsedTime(started).TotalMilliseconds:0} ms");
    }

    private async Task Serve(HttpContext http)
    {
        var host = $"{IPAddress.Loopback}:{http.Connection.LocalPort}";
        if (http.Request.Host.Value != host)
            throw new TalvoException("The Host header is not the loopback address.", TalvoServerErrorCode.PermissionDenied);
        if (HttpMethods.IsGet(http.Request.Method))
        {
            await Find(http.Request.Path).ExecuteAsync(http);
            return;
        }
        if (HttpContentTypeExtension.FromStringValue(http.Request.ContentType) != HttpContentType.Json)
            throw new TalvoException("The content type is not JSON.", TalvoServerErrorCode.WrongContentType);
        var body = await ReadBody(http.Request);
        _ = Guid.TryParse(http.Request.Headers[GameRequests.IdempotencyKey], out var key);
        var response = _dispatcher.Respond(http.Request.Path.Value!.TrimStart('/'), body, $"http://{host}{AssetFolder}", key);
        await Send(http, HttpStatusCode.OK, response);
    }

    private IResult Find(PathString path) =>
        path.StartsWithSegments(AssetFolder, out var rest) && game.Downloads.Find(rest.Value!.TrimStart('/')) is { } found
            ? found
            : throw new TalvoException("There is no such download.", TalvoServerErrorCode.WrongEndpoint);

    /// <summary>Always reads the whole body, because a client that is still sending would miss the error response.</summary>
    private static async Task<JObject> ReadBody(HttpRequest request)
    {
        using var body = new MemoryStream();
        try
        {
            await request.Body.CopyToAsync(body);
        }
        catch (BadHttpRequestException exception)
        {
            throw new TalvoException($"The body cannot be read: {exception.Message}", TalvoServerErrorCode.ParameterError);
        }
        return body.Length <= MaxBodyBytes
            ? ClientJson.Parse(Encoding.UTF8.GetString(body.GetBuffer(), 0, (int)body.Length), JsonParser.ParseObject)
            : throw new TalvoException("The body is too large.", TalvoServerErrorCode.ParameterError);
    }

    private static JObject Error(TalvoServerErrorCode code) => new() { [ERROR_CODE] = (int)code };

    private async Task Send(HttpContext http, HttpStatusCode status, JObject response)
    {
        // Sent as a string, because a JSON number keeps only 15 digits.
        response[SERVER_TIME] = $"{game.Now.Ticks}";
        var bytes = Encoding.UTF8.GetBytes(response.ToJson());
        http.Response.StatusCode = (int)status;
        http.Response.ContentType = MimeTypes.Json;
        http.Response.ContentLength = bytes.Length;
        await http.Response.Body.WriteAsync(bytes);
    }
}
