using System.Net;
using System.Runtime.CompilerServices;
using Korvat.Client.Network;
using Korvat.Network;

namespace Talvo.Game.Tests.Tutorials;

/// <summary>Wraps the client's connection, and delays, refuses or drops requests. The game keeps running during a delay.</summary>
/// <param name="fateOf">Decides what happens to a request, given its endpoint.</param>
internal sealed class UnreliableConnection(Func<string, UnreliableConnection.Fate> fateOf) : IHttpPresenter
{
    private const float DelaySeconds = 4;

    public enum Fate
    {
        Sent,
        Delayed,

        /// <summary>The request gets an internal server error without reaching the server.</summary>
        Refused,
        ResponseLost,
    }

    private readonly IHttpPresenter _connection = ServiceLocator.Get<IHttpPresenter>();

    public void Initialize() { }

    /// <summary>Routes the HTTP service's requests through this connection until the game restarts.</summary>
    public void Install() => PresenterOf(ServiceLocator.Get<HttpService>()) = this;

    public async Task<KorvatWebResponse?> PostRequestAsync(
        PostRequest request,
        string url,
        bool throwException,
        HttpContentType acceptContentType
    )
    {
        var fate = fateOf(request.Endpoint!);
        if (fate == Fate.Refused)
            return new(request) { StatusCode = HttpStatusCode.InternalServerError };
        var response = await _connection.PostRequestAsync(request, url, throwException, acceptContentType);
        if (fate == Fate.Delayed)
            await Wait.RealSeconds(DelaySeconds);
        return fate == Fate.ResponseLost ? null : response;
    }

    public Task<KorvatWebResponse?> GetRequestAsync(
        GetRequest request,
        string url,
        bool throwException,
        HttpContentType acceptContentType
    ) => _connection.GetRequestAsync(request, url, throwException, acceptContentType);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_presenter")]
    private static extern ref IHttpPresenter PresenterOf(HttpService service);
}
