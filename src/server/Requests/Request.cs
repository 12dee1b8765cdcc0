using Talvo.Balance;
using Talvo.Server.Players;

namespace Talvo.Server.Requests;

/// <summary>A request that needs no login.</summary>
internal class Request(JObject body, GameContext game, string assetUrl) : RequestFields(body)
{
    /// <inheritdoc cref="RequestDispatcher.Respond"/>
    public Guid IdempotencyKey { get; init; }

    public GameContext Game => game;

    /// <summary>The base URL of downloads.</summary>
    public string AssetUrl => assetUrl;

    /// <summary>The time of the request, constant while it is handled.</summary>
    public DateTime Now { get; } = game.Now;
    public BalanceService Balance => game.Balance.Rows;

    /// <summary>Returns null if the request has no GUID or an unknown one.</summary>
    public PlayerState? FindPlayer() => Guid.TryParse(TextOrEmpty(GUID), out var guid) ? game.Players.Find(guid) : null;
}
