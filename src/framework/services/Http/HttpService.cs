/*
 * Prepares requests and passes them to an IHttpPresenter, which does the actual transfer.
 * PostAsync and GetAsync each copy the request, build its URL, add the default parameters and
 * header if asked, and await the presenter. A POST then normalizes the response and raises events,
 * whereas a GET only attaches the caller's parameters. Post and Get start these methods and hand
 * the result to a callback. The default parameters are shared by all calls on the instance.
 */
using System.Net;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Network;
using Korvat.Utils;

namespace Korvat.Client.Network;

/// <inheritdoc cref="IHttpService"/>
public sealed class HttpService : IHttpService
{
    private static readonly ILog log = LogSystem.GetLogger<HttpService>();

    /// <summary>Credentials are kept out of query strings, because URLs end up in logs.</summary>
    private static readonly string[] CredentialParams = ["guid", "tkn"];

    private readonly JObject _defaultParams = new();
    private readonly IHttpPresenter _presenter;

    public HttpService()
        : this(null) { }

    /// <param name="presenter">Null uses the bound presenter.</param>
    public HttpService(string? hostName, IHttpPresenter? presenter = null)
    {
        HostName = hostName;
        // An explicit presenter wins over the bound one. Without either, construction fails, so no
        // request can start without a transport.
        _presenter =
            presenter ?? ServiceLocator.Find<IHttpPresenter>() ?? throw new InvalidOperationException("No IHttpPresenter is bound.");
    }

    public string? DefaultHostHeader { get; set; }

    public string? HostName { get; set; }

    public DispatchAsync<KorvatWebResponse> OnResponseArrived { get; } = new();

    public DispatchAsync<HttpRequest> NoResponseArrived { get; } = new();

    public DispatchAsync<KorvatWebResponse> OnError { get; } = new();

    public LinkedList<KeyValuePair<string, RequestStat>> Requests { get; set; } = [];

    public void Initialize() { }

    /// <summary>
    /// Read anew for each send, so a change affects later requests but not those already prepared.
    /// </summary>
    public void AddDefaultParam(string key, JValue? value) => _defaultParams[key] = value;

    public void Post(
        PostRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        Action<KorvatWebResponse>? callback,
        params object?[] retParams
    ) => InvokeWhenDone(PostAsync(request, sendDefaultParams, sendDefaultHostHeader, throwException, accept, retParams), callback);

    public void Get(
        GetRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        Action<KorvatWebResponse>? callback,
        params object?[] retParams
    ) => InvokeWhenDone(GetAsync(request, sendDefaultParams, sendDefaultHostHeader, throwException, accept, retParams), callback);

    public async Task<KorvatWebResponse> PostAsync(
        PostRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        params object?[] retParams
    )
    {
        // Defaults go into the copy. Otherwise sending the same request twice would add the same
        // keys twice, and Add throws on a duplicate.
        var copy = request.Clone();
        var url = CreateUrl(copy);
        // Bodies without named parameters, such as text or binary ones, are sent without the
        // defaults. A default whose key the body already has makes Add throw.
        if (sendDefaultParams && copy.Content is IParameterizedContent content)
            foreach (var (key, value) in _defaultParams)
                content.Add(key, value);
        SetTargetGroup(copy, sendDefaultHostHeader);

        var response = await _presenter.PostRequestAsync(copy, url, throwException, accept);
        // Listeners get the caller's request, not the copy, and are awaited before the method
        // returns. OnError and OnResponseArrived are not raised on this path.
        if (response is null)
        {
            await NoResponseArrived.RaiseAsync(request);
            return CreateNullResponse();
        }
        // The response could not be read.
        if (response.StatusCode == 0)
            response.StatusCode = HttpStatusCode.GatewayTimeout;
        // An unreadable response has become 504 by now, which lies outside 200 to 299, so it is
        // reported here as well. Listeners are awaited before the method goes on.
        if (!response.Success)
            await OnError.RaiseAsync(response);
        response.RetParams = retParams;
        // A bodiless response gets an empty object, so a 204 whose Content was null passes
        // HasValidJObjectContent.
        response.Content ??= new(new JObject());
        // Comes after RetParams and Content are set, because listeners receive this same object.
        TaskRunner.Run(OnResponseArrived.RaiseAsync(response));
        return response;
    }

    public async Task<KorvatWebResponse> GetAsync(
        GetRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        params object?[] retParams
    )
    {
        // The constructor copies the pairs into a new dictionary, so defaults added below do not
        // reach the caller's request.
        var copy = new GetRequest(request.Host, request.Endpoint, request.Accept, request.Parameters);
        var url = CreateUrl(copy);
        // Values are added as JSON text: a default string en is sent with its quotes, as "en". A
        // key the request already has makes AddParameter throw.
        if (sendDefaultParams)
            foreach (var (key, value) in _defaultParams)
                if (!CredentialParams.Contains(key))
                    copy.AddParameter(key, value.ToJson());
        SetTargetGroup(copy, sendDefaultHostHeader);

        var response = await _presenter.GetRequestAsync(copy, url, throwException, accept);
        if (response is null)
            return CreateNullResponse();
        // Unlike in a POST, a status of 0 or a null Content is passed on unchanged.
        response.RetParams = retParams;
        return response;
    }

    /// <summary>
    /// The request is already running when it gets here. If it fails, the await in Wait throws
    /// before the callback is reached; with a null callback it is still awaited, so the failure
    /// reaches TaskRunner.
    /// </summary>
    private static void InvokeWhenDone(Task<KorvatWebResponse> request, Action<KorvatWebResponse>? callback)
    {
        TaskRunner.Run(Wait());

        async Task Wait()
        {
            var response = await request;
            callback?.Invoke(response);
        }
    }

    /// <summary>
    /// The status stays 0, so Success is false and callers can test the result without a null
    /// check.
    /// </summary>
    private static KorvatWebResponse CreateNullResponse()
    {
        const string Description = "Null response returned";
        log.Error(Description);
        return new() { StatusDescription = Description };
    }

    private string CreateUrl(HttpRequest request)
    {
        // A host on the request overrides HostName, but only null falls back to it. The slash is
        // always inserted: host "base" and endpoint "user/get" give "base/user/get". Query
        // parameters are not part of this URL; the presenter gets them with the request.
        var url = $"{request.Host ?? HostName}/{request.Endpoint}";
        log.Debug("{0}", url);
        return url;
    }

    private void SetTargetGroup(HttpRequest request, bool sendDefaultHostHeader)
    {
        // A header already set on the request wins; null and empty both count as unset.
        if (sendDefaultHostHeader && string.IsNullOrEmpty(request.TargetGroupHeader))
            request.TargetGroupHeader = DefaultHostHeader;
        log.Debug("Request host header: {0}", request.TargetGroupHeader);
    }
}
