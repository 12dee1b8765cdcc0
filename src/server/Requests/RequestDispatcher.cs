using System.Reflection;
using Talvo.Server.Endpoints;
using Talvo.Server.Rules;

namespace Talvo.Server.Requests;

/// <summary>
/// Handles requests one at a time, those of signed-in players in a transaction. Changes are on disk before the response is sent; a rejected
/// or failed request changes nothing.
/// </summary>
internal sealed class RequestDispatcher(GameContext game)
{
    private static readonly Dictionary<string, Func<Request, JObject>> Endpoints = new(
        from type in Assembly.GetExecutingAssembly().GetTypes()
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static)
        from endpoint in method.GetCustomAttributes<EndpointAttribute>()
        select KeyValuePair.Create(endpoint.Path, Handler(method))
    );

    /// <summary>
    /// Number of cached responses per player. The client repeats only its last request, but a delayed first attempt can still
    /// arrive after later requests.
    /// </summary>
    private const int StoredResponses = 4;

    private readonly Lock _lock = new();

    /// <param name="idempotencyKey">Identifies a request that the client repeats if its response is lost; empty for others.</param>
    public JObject Respond(string path, JObject body, string assetUrl, Guid idempotencyKey)
    {
        if (!Endpoints.TryGetValue(path, out var endpoint))
            throw new TalvoException("There is no such endpoint.", TalvoServerErrorCode.WrongEndpoint);
        // The request reads the clock inside the lock, so that requests are handled in the order of their times.
        lock (_lock)
        {
            game.RefreshBalance();
            return endpoint(new(body, game, assetUrl) { IdempotencyKey = idempotencyKey });
        }
    }

    private static Func<Request, JObject> Handler(MethodInfo method)
    {
        if (method.GetParameters()[0].ParameterType == typeof(Request))
            return method.CreateDelegate<Func<Request, JObject>>();
        var response = method.CreateDelegate<Func<PlayerRequest, JObject>>();
        return request => request.Game.Players.InTransaction(() => RespondToPlayer(request, response));
    }

    private static JObject RespondToPlayer(Request request, Func<PlayerRequest, JObject> endpoint)
    {
        var player = request.FindPlayer();
        if (player?.Tokens.ContainsKey(request.TextOrEmpty(USER_ACCESSTOKEN)) != true)
            throw new TalvoException("The player is not signed in.", TalvoServerErrorCode.InvalidUserAccessToken);
        var key = request.IdempotencyKey;
        if (key != Guid.Empty && player.Responses.Find(sent => sent.IdempotencyKey == key) is { } repeated)
            return JsonParser.ParseObject(repeated.Json);
        var playerRequest = new PlayerRequest(request, player);
        SpyMissions.Renew(playerRequest);
        Tasks.StartDay(playerRequest);
        var response = endpoint(playerRequest);
        Tasks.CountTally(response, playerRequest);
        playerRequest.Ledger.WriteTo(response);
        if (key != Guid.Empty)
            player.Responses = [.. player.Responses.TakeLast(StoredResponses - 1), new(key, response.ToJson())];
        request.Game.Players.Save(player);
        return response;
    }
}
