using System.Net;
using Korvat.Client.Network;
using Stage;

namespace Talvo.Automation;

/// <summary>
/// Delays, loses or refuses the game's requests to its server. By default, every request gets its response without using game time.
/// </summary>
internal sealed class UnreliableConnection : IDisposable
{
    private Random _random = new(1);

    public UnreliableConnection() => WebRequestPresenter.Interceptor = Exchange;

    public enum Outcome
    {
        Sent,

        /// <summary>The game receives an internal server error. The server does not receive the request.</summary>
        Refused,
        RequestLost,
        ResponseLost,
    }

    /// <summary>Responses are delayed by a random number of seconds between 0 and this.</summary>
    public float MaxDelay { get; set; }

    /// <summary>Fraction of the requests, from 0 to 1, that get no response. The server receives half of them.</summary>
    public float LossRate { get; set; }

    /// <summary>Seed of the random delays and losses.</summary>
    public int Seed
    {
        set => _random = new(value);
    }

    /// <summary>Chooses the outcome of each request, given its endpoint. If it returns null, <see cref="LossRate"/> applies.</summary>
    public Func<string, Outcome?>? ChooseOutcome { get; set; }

    /// <summary>Called after each request, also with responses that are lost before they reach the game.</summary>
    public Action<PostRequest, Outcome, KorvatWebResponse?>? Exchanged { get; set; }

    /// <summary>Sets the outcome of the next request to an endpoint. That request resets <see cref="ChooseOutcome"/> to null.</summary>
    public void DisturbNext(string endpoint, Outcome outcome) =>
        ChooseOutcome = path =>
        {
            if (path != endpoint)
                return null;
            ChooseOutcome = null;
            return outcome;
        };

    public void Dispose() => WebRequestPresenter.Interceptor = null;

    private async Task<KorvatWebResponse?> Exchange(PostRequest request, Func<Task<KorvatWebResponse?>> send)
    {
        var delay = _random.NextSingle() * MaxDelay;
        var outcome = ChooseOutcome?.Invoke(request.Endpoint!) ?? ChooseRandomOutcome();
        var response = outcome switch
        {
            Outcome.Refused => new(request) { StatusCode = HttpStatusCode.InternalServerError },
            Outcome.RequestLost => null,
            _ => await send(),
        };
        Exchanged?.Invoke(request, outcome, response);
        if (delay > 0)
            await Wait.RealSeconds(delay);
        return outcome == Outcome.ResponseLost ? null : response;
    }

    private Outcome ChooseRandomOutcome()
    {
        var ticket = _random.NextSingle();
        return ticket >= LossRate ? Outcome.Sent
            : ticket < LossRate / 2 ? Outcome.RequestLost
            : Outcome.ResponseLost;
    }
}
