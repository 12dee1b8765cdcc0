using Talvo.Balance;
using Talvo.Server.Players;

namespace Talvo.Server.Requests;

/// <summary>What the client asks, whoever is asking.</summary>
internal class Request(JObject body, Game game, string assetAddress) : Fields(body)
{
    public Game Game => game;

    /// <summary>Where the client loads from.</summary>
    public string AssetAddress => assetAddress;

    /// <summary>The same moment through the whole request.</summary>
    public DateTime Now { get; } = game.Now;
    public BalanceService Balance => game.Balance.Rows;

    /// <summary>Null when the client names none, or one that is not known.</summary>
    public PlayerState? FindPlayer() => Guid.TryParse(TextOrEmpty(GUID), out var guid) ? game.Players.Find(guid) : null;
}
