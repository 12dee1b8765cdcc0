using System.Net;
using Korvat.Client.Network;
using Stage;

namespace Talvo.Automation;

/// <summary>
/// Delays, loses or refuses the game's requests to its server. Without it, no game time passes between a request and its response.
/// </summary>
internal sealed class UnreliableConnection : IDisposable
{
    private Random _random = new(1);

    public UnreliableConnection() => WebRequestPresenter.Interceptor = Exchange;

    public enum Fate
    {
        Sent,

        /// <summary>The request gets an internal server error without reaching the server.</summary>
        Refused,
        RequestLost,
        ResponseLost,
    }

    /// <summary>The longest delay of a response, in seconds. The delays are spread evenly.</summary>
    public float MaxDelay { get; set; }

    /// <summary>The share of requests, from 0 to 1, that get no response. Half of these do not reach the server.</summary>
    public float LossRate { get; set; }

    /// <summary>Makes the delays and losses repeatable.</summary>
    public int Seed
    {
        set => _random = new(value);
    }

    /// <summary>Decides what happens to a request, given its endpoint. Null leaves it to the loss rate.</summary>
    public Func<string, Fate?>? FateOf { get; set; }

    /// <summary>Called with each request and the server's response, which the game does not get if it is lost.</summary>
    public Action<PostRequest, Fate, KorvatWebResponse?>? Exchanged { get; set; }

    /// <summary>Decides what happens to the next request to an endpoint. <see cref="FateOf"/> is null again afterwards.</summary>
    public void DisturbNext(string endpoint, Fate fate) =>
        FateOf = path =>
        {
            if (path != endpoint)
                return null;
            FateOf = null;
            return fate;
        };

    public void Dispose() => WebRequestPresenter.Interceptor = null;

    private async Task<KorvatWebResponse?> Exchange(PostRequest request, Func<Task<KorvatWebResponse?>> send)
    {
        var delay = _random.NextSingle() * MaxDelay;
        var fate = FateOf?.Invoke(request.Endpoint!) ?? ChooseFate();
        var response = fate switch
        {
            Fate.Refused => new(request) { StatusCode = HttpStatusCode.InternalServerError },
            Fate.RequestLost => null,
            _ => await send(),
        };
        Exchanged?.Invoke(request, fate, response);
        if (delay > 0)
            await Wait.RealSeconds(delay);
        return fate == Fate.ResponseLost ? null : response;
    }

    private Fate ChooseFate()
    {
        var ticket = _random.NextSingle();
        return ticket >= LossRate ? Fate.Sent
            : ticket < LossRate / 2 ? Fate.RequestLost
            : Fate.ResponseLost;
    }
}
