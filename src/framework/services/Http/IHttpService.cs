using Korvat.Core;
using Korvat.Json;
using Korvat.Network;

namespace Korvat.Client.Network;

/// <summary>
/// The one way to the game server. Requests are copied, completed with the default parameters and sent beside the frames. What
/// became of a POST is told by three events; a GET raises none.
/// </summary>
public interface IHttpService : IService
{
    /// <summary>As <see cref="PostAsync"/>, with a callback; a failure never reaches it, but is logged.</summary>
    void Post(
        PostRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        Action<KorvatWebResponse>? callback,
        params object?[] retParams
    );

    /// <summary>As <see cref="GetAsync"/>, with a callback; a failure never reaches it, but is logged.</summary>
    void Get(
        GetRequest request,
        bool sendDefaultParams,
        bool sendDefaultHostHeader,
        bool throwException,
        HttpContentType accept,
        Action<KorvatWebResponse>? callback,
        params object?[] retParams
    );

    /// <param name="throwException">Let the task fail where it would else give an answer that is no success.</param>
    /// <param name="accept">How to decode the body; None goes by the answer's own content type.</param>
    /// <param name="retParams">Passed through to whoever handles the answer.</param>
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

    /// <summary>Sets a parameter that goes with every request that asks for them.</summary>
    void AddDefaultParam(string key, JValue? value);

    /// <summary>The header "targetgroup" of requests without one of their own.</summary>
    string? DefaultHostHeader { get; set; }

    /// <summary>The address that endpoints are joined to.</summary>
    string? HostName { get; set; }

    /// <summary>Raised with every answer, whatever its status, just before the caller gets it. Nobody waits for the listeners.</summary>
    DispatchAsync<KorvatWebResponse> OnResponseArrived { get; }

    /// <summary>Raised with the caller's request when no readable answer came.</summary>
    DispatchAsync<HttpRequest> NoResponseArrived { get; }

    /// <summary>Raised with every answer that is no success, before the caller gets it.</summary>
    DispatchAsync<KorvatWebResponse> OnError { get; }
}
