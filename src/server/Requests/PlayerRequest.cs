using Talvo.Server.Players;
using Talvo.Server.Rules;

namespace Talvo.Server.Requests;

/// <summary>A request from a logged-in player.</summary>
internal sealed class PlayerRequest : Request
{
    public PlayerRequest(Request request, PlayerState player)
        : base(request.Values, request.Game, request.AssetUrl)
    {
        Player = player;
        Ledger = new(player, Balance, Now, Game.Random);
    }

    public PlayerState Player { get; }

    /// <summary>Changes the inventory; the changes are added to the response automatically.</summary>
    public Ledger Ledger { get; }
}
