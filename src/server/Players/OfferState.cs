namespace Talvo.Server.Players;

/// <summary>A special offer that has started for a player.</summary>
internal sealed class OfferState
{
    public DateTime Start { get; set; }

    /// <summary>Number of purchases with in-game currency. For real-money purchases, see <see cref="PlayerState.Payments"/>.</summary>
    public int Purchases { get; set; }
}
