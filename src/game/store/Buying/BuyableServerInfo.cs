namespace Talvo;

/// <summary>Base class for the server-side state of a deal or an offer.</summary>
public class BuyableServerInfo
{
    public virtual bool IsAvailableInTime(DateTime time) => true;

    public virtual bool IsBuyCountUnderLimit() => true;
}
