namespace Talvo.Server.Players;

/// <summary>A store payment that the server has accepted. It is kept after delivery, so that its receipt cannot be used again.</summary>
internal sealed record Payment(long Id, string TransactionId, string Sku)
{
    public bool IsDelivered { get; set; }
}
