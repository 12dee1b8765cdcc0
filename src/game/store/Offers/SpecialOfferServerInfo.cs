using Talvo.Balance.Data;

namespace Talvo;

/// <summary>A special offer that the server has activated for the player.</summary>
/// <param name="count">The number of purchases left, or -1 for unlimited.</param>
public sealed class SpecialOfferServerInfo(SpecialOfferData offer, BundleData bundle, int count, DateTime startDate, DateTime endDate)
    : BuyableServerInfo
{
    private int _count = count;

    public SpecialOfferData SpecialOfferData { get; } = offer;
    public BundleData BundleData { get; } = bundle;
    public DateTime StartDate { get; } = startDate;
    public DateTime EndDate { get; } = endDate;

    public override bool IsAvailableInTime(DateTime time) => StartDate < time && time < EndDate;

    public override bool IsBuyCountUnderLimit() => IsUnlimited() || IsAvailable();

    /// <summary>The number of purchases made.</summary>
    public int GetActualCount() => SpecialOfferData.Limit - _count;

    public bool IsStarterPackForCharacter(uint characterId) => SpecialOfferData.IsSkinUnlocked == characterId;

    public bool HasUnlimitedTime() => EndDate.Date == DateTime.MaxValue.Date;

    public bool IsAvailable() => _count > 0;

    public bool IsUnlimited() => _count == -1;

    public void Buy() => _count--;
}
