namespace Talvo.Server.Players;

/// <summary>A special offer that a player has got.</summary>
internal sealed class OfferState
{
    public DateTime Start { get; set; }
    public int Purchases { get; set; }
}
