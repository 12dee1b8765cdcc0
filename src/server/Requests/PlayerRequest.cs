using Talvo.Server.Play;
using Talvo.Server.Players;

namespace Talvo.Server.Requests;

/// <summary>What a player asks who is signed in.</summary>
internal sealed class PlayerRequest : Request
{
    public PlayerRequest(Request request, PlayerState player)
        : base(request.Values, request.Game, request.AssetAddress)
    {
        Player = player;
        Ledger = new(player, Balance, Now, Game.Random);
    }

    public PlayerState Player { get; }

    /// <summary>Gives and takes things; the answer tells by itself what changed.</summary>
    public Ledger Ledger { get; }
}
