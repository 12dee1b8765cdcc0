namespace Talvo.Server.Players;

/// <summary>A special offer that has started for a player.</summary>
internal sealed class OfferState
{
    public DateTime Start { get; set; }
    public int Purchases { get; set; }
}
