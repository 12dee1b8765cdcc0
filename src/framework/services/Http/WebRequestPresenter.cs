using System.Net;
using Korvat.Logging;
using Korvat.Network;
using Stage;

namespace Korvat.Client.Network;

/// <summary>Carries requests over HTTP. Sending, reading and decoding happen on pool threads.</summary>
public sealed partial class WebRequestPresenter : IHttpPresenter
{
    private static readonly ILog log = LogSystem.GetLogger<WebRequestPresenter>();
    private static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>For a whole exchange, from the connection to the last byte of the answer.</summary>
    internal static TimeSpan TimeOut { get; set; } = TimeSpan.FromSeconds(10);

    public void Initialize() { }

    /// <summary>Null when no answer came. One that cannot be read has the status 0.</summary>
    public async Task<KorvatWebResponse?> PostRequestAsync(
        PostRequest request,
        string url,
        bool throwException,
        HttpContentType acceptContentType
    )
    {
        var response = new KorvatWebResponse(request);
        return await Exchange(() => CreatePostRequest(request, url), response, throwException, acceptContentType) ? response : null;
    }

    /// <summary>The status is 0 when no answer came, and when it cannot be read.</summary>
    public async Task<KorvatWebResponse?> GetRequestAsync(
        GetRequest request,
        string url,
        bool throwException,
        HttpContentType acceptContentType
    )
    {
        var response = new KorvatWebResponse(request);
        if (!await Exchange(() => CreateGetRequest(request, url), response, throwException, acceptContentType))
            log.Error("Network error: null response");
        return response;
    }

    /// <summary>Gives whether an answer came.</summary>
    private static async Task<bool> Exchange(
        Func<HttpRequestMessage> create,
        KorvatWebResponse response,
        bool throwException,
        HttpContentType accept
    )
    {
        try
        {
            using var message = create();
            await MainThread.Track(Task.Run(() => Exchange(message, response, throwException, accept)));
            return true;
        }
        catch (Exception fault)
        {
            log.Error("{0}", fault);
            if (throwException)
                throw;
            return false;
        }
    }

    private static async Task Exchange(HttpRequestMessage message, KorvatWebResponse response, bool throwException, HttpContentType accept)
    {
        using var limit = new CancellationTokenSource(TimeOut);
        using var answer = await Send(message, limit.Token);
        if (throwException && answer.StatusCode >= HttpStatusCode.BadRequest)
            throw new HttpRequestException($"The server answered with {answer.StatusCode}.", null, answer.StatusCode);
        try
        {
            var type =
                accept == HttpContentType.None
                    ? HttpContentTypeExtension.FromStringValue(answer.Content.Headers.ContentType?.ToString())
                    : accept;
            response.Content = ProcessResponse(await GetRawDataFromResponseStream(answer, limit.Token), type);
            response.StatusCode = answer.StatusCode;
        }
        // A GET never fails for its body.
        catch (Exception fault) when (!throwException || message.Method == HttpMethod.Get)
        {
            log.Error("Exception: {0}", fault);
        }
        if (!response.Success)
            log.Error("Network error. Status code: {0}", response.StatusCode);
    }

    /// <summary>Ends when the head of the answer is there.</summary>
    private static async Task<HttpResponseMessage> Send(HttpRequestMessage message, CancellationToken limit)
    {
        try
        {
            return await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit);
        }
        catch (OperationCanceledException)
        {
            var kind = message.Method == HttpMethod.Get ? "Get" : "Post";
            throw new TimeoutException($"{kind} request took longer than {TimeOut.TotalMilliseconds}ms");
        }
    }
}
