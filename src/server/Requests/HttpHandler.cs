using System.Buffers;
using System.Diagnostics;
using System.Net;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Korvat.Network;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Stage;

namespace Talvo.Server.Requests;

/// <summary>
/// Serves downloads (GET) and game requests (POST). The client treats any status other than 200, 400 and 500 as a connection failure, and
/// repeats a request that changes the player.
/// </summary>
/// <param name="secret">The first segment of every path. It keeps out other users of the machine, who can all connect to the port.</param>
internal sealed class HttpHandler(GameContext game, string secret)
{
    private const string AssetFolder = "/assets";
    private const int MaxBodyBytes = 1024 * 1024;

    /// <summary>Marks the connections over which the client has sent a request.</summary>
    private static readonly object ClientKey = new();

    private readonly RequestDispatcher _dispatcher = new(game);
    private readonly string _root = $"/{secret}/";

    public static bool IsClientConnection(IDictionary<object, object?> connectionItems) => connectionItems.ContainsKey(ClientKey);

    public async Task Respond(HttpContext http)
    {
        if (!IsFromClient(http))
        {
            // Strangers learn nothing, cannot fill the log, and do not keep their connection.
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            http.Response.Headers.Connection = "close";
            return;
        }
        http.Features.GetRequiredFeature<IConnectionItemsFeature>().Items[ClientKey] = true;
        http.Request.Path = http.Request.Path.Value![(_root.Length - 1)..];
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
        catch (DataFolderException exception) when (exception.IsLocked)
        {
            outcome = "failed because another program has locked the player database";
            await Send(http, HttpStatusCode.ServiceUnavailable, Error(TalvoServerErrorCode.UnknownError));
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

    /// <summary>The Host header must be the loopback address, which it never is in requests from web pages.</summary>
    private bool IsFromClient(HttpContext http)
    {
        var path = http.Request.Path.Value ?? "";
        return http.Request.Host.Value == $"{IPAddress.Loopback}:{http.Connection.LocalPort}"
            && path.Length >= _root.Length
            && CryptographicOperations.FixedTimeEquals(
                MemoryMarshal.AsBytes(path.AsSpan(0, _root.Length)),
                MemoryMarshal.AsBytes(_root.AsSpan())
            );
    }

    private async Task Serve(HttpContext http)
    {
        if (HttpMethods.IsGet(http.Request.Method))
        {
            await Find(http.Request.Path).ExecuteAsync(http);
            return;
        }
        if (HttpContentTypeExtension.FromStringValue(http.Request.ContentType) != HttpContentType.Json)
            throw new TalvoException("The content type is not JSON.", TalvoServerErrorCode.WrongContentType);
        var body = await ReadBody(http.Request);
        _ = Guid.TryParse(http.Request.Headers[GameRequests.IdempotencyKey], out var key);
        var response = _dispatcher.Respond(
            http.Request.Path.Value!.TrimStart('/'),
            body,
            $"http://{http.Request.Host}/{secret}{AssetFolder}",
            key
        );
        await Send(http, HttpStatusCode.OK, response);
    }

    private IResult Find(PathString path) =>
        path.StartsWithSegments(AssetFolder, out var rest) && game.Downloads.Find(rest.Value!.TrimStart('/')) is { } found
            ? found
            : throw new TalvoException("There is no such download.", TalvoServerErrorCode.WrongEndpoint);

    /// <summary>Buffers no more than the size limit. After the response, the web server reads and discards the rest.</summary>
    private static async Task<JObject> ReadBody(HttpRequest request)
    {
        ReadOnlySequence<byte> body;
        try
        {
            body = (await request.BodyReader.ReadAtLeastAsync(MaxBodyBytes + 1)).Buffer;
        }
        catch (BadHttpRequestException exception)
        {
            throw new TalvoException($"The body cannot be read: {exception.Message}", TalvoServerErrorCode.ParameterError);
        }
        try
        {
            return body.Length <= MaxBodyBytes
                ? ClientJson.Parse(Encoding.UTF8.GetString(body), JsonParser.ParseObject)
                : throw new TalvoException("The body is too large.", TalvoServerErrorCode.ParameterError);
        }
        finally
        {
            request.BodyReader.AdvanceTo(body.End);
        }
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
