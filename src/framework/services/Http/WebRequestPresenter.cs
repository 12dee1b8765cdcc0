using System.Net;
using Korvat.Logging;
using Korvat.Network;
using Stage;

namespace Korvat.Client.Network;

/// <summary>Sends requests over HTTP. Sending, reading and decoding run on the thread pool.</summary>
public sealed partial class WebRequestPresenter : IHttpPresenter
{
    private static readonly ILog log = LogSystem.GetLogger<WebRequestPresenter>();

    /// <summary>Keeps its connections open, because the server may refuse new ones while another program floods it.</summary>
    private static readonly HttpClient Client = new(new SocketsHttpHandler { PooledConnectionIdleTimeout = Timeout.InfiniteTimeSpan })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>The timeout for a whole request, from connecting to the last byte of the response.</summary>
    internal static TimeSpan TimeOut { get; set; } = TimeSpan.FromSeconds(10);

    internal static PostInterceptor? Interceptor { get; set; }

    public void Initialize() { }

    /// <summary>Returns null if no response arrived. An unreadable response has status 0.</summary>
    public Task<KorvatWebResponse?> PostRequestAsync(
        PostRequest request,
        string url,
        bool throwException,
        HttpContentType acceptContentType
    )
    {
        return Interceptor is { } interceptor ? interceptor(request, Send) : Send();

        async Task<KorvatWebResponse?> Send()
        {
            var response = new KorvatWebResponse(request);
            return await Exchange(() => CreatePostRequest(request, url), response, throwException, acceptContentType) ? response : null;
        }
    }

    /// <summary>The status is 0 if the response is missing or unreadable.</summary>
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

    /// <summary>Returns true if a response arrived.</summary>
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
        catch (Exception exception)
        {
            log.Error("{0}", exception);
            if (throwException)
                throw;
            return false;
        }
    }

    private static async Task Exchange(HttpRequestMessage message, KorvatWebResponse response, bool throwException, HttpContentType accept)
    {
        using var timeout = new CancellationTokenSource(TimeOut);
        using var responseMessage = await Send(message, timeout.Token);
        if (throwException && responseMessage.StatusCode >= HttpStatusCode.BadRequest)
            throw new HttpRequestException($"The server responded with {responseMessage.StatusCode}.", null, responseMessage.StatusCode);
        try
        {
            var type =
                accept == HttpContentType.None
                    ? HttpContentTypeExtension.FromStringValue(responseMessage.Content.Headers.ContentType?.ToString())
                    : accept;
            response.Content = ProcessResponse(await GetRawDataFromResponseStream(responseMessage, timeout.Token), type);
            response.StatusCode = responseMessage.StatusCode;
        }
        // An unreadable body never makes a GET throw.
        catch (Exception exception) when (!throwException || message.Method == HttpMethod.Get)
        {
            log.Error("Exception: {0}", exception);
        }
        if (!response.Success)
            log.Error("Network error. Status code: {0}", response.StatusCode);
    }

    /// <summary>Completes when the response headers have arrived.</summary>
    private static async Task<HttpResponseMessage> Send(HttpRequestMessage message, CancellationToken timeout)
    {
        try
        {
            return await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, timeout);
        }
        catch (OperationCanceledException)
        {
            var kind = message.Method == HttpMethod.Get ? "Get" : "Post";
            throw new TimeoutException($"{kind} request took longer than {TimeOut.TotalMilliseconds}ms");
        }
    }
}
