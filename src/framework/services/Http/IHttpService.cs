using Korvat.Core;
using Korvat.Json;
using Korvat.Network;

namespace Korvat.Client.Network;

/// <summary>
/// The HTTP client for the game server. Requests are copied, given the default parameters and sent asynchronously. Three events report the
/// outcome of a POST; a GET raises none.
/// </summary>
public interface IHttpService : IService
{
    /// <summary>Callback form of <see cref="PostAsync"/>. Exceptions are logged and the callback is skipped.</summary>
    void Post(
        PostRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        Action<KorvatWebResponse>? callback,
        params object?[] retParams
    );

    /// <summary>Callback form of <see cref="GetAsync"/>. Exceptions are logged and the callback is skipped.</summary>
    void Get(
        GetRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        Action<KorvatWebResponse>? callback,
        params object?[] retParams
    );

    /// <param name="throwException">Throw instead of returning an unsuccessful response.</param>
    /// <param name="accept">How to decode the body; None uses the response's content type.</param>
    /// <param name="retParams">Passed through to the response handler.</param>
    Task<KorvatWebResponse> PostAsync(
        PostRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        params object?[] retParams
    );

    /// <inheritdoc cref="PostAsync"/>
    Task<KorvatWebResponse> GetAsync(
        GetRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        params object?[] retParams
    );

    /// <summary>Sets a parameter for every request that is sent with default parameters.</summary>
    void AddDefaultParam(string key, JValue? value);

    /// <summary>The default value of the "targetgroup" header.</summary>
    string? DefaultHostHeader { get; set; }

    /// <summary>The base URL that endpoints are appended to.</summary>
    string? HostName { get; set; }

    /// <summary>Raised for every response, whatever its status, just before the caller receives it. Listeners are not awaited.</summary>
    DispatchAsync<KorvatWebResponse> OnResponseArrived { get; }

    /// <summary>Raised with the caller's request when no response arrived.</summary>
    DispatchAsync<HttpRequest> NoResponseArrived { get; }

    /// <summary>Raised for every unsuccessful or unreadable response, before the caller receives it.</summary>
    DispatchAsync<KorvatWebResponse> OnError { get; }
}
