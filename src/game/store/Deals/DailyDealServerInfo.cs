using Korvat.Core;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Notifications;

namespace Talvo;

/// <summary>The deal of one slot in one time window. It can be bought once.</summary>
public sealed class DailyDealServerInfo : BuyableServerInfo
{
    private readonly TimeService _timeService = ServiceLocator.Get<TimeService>();

    public required int Slot { get; init; }
    public required DailyDealData DailyDealData { get; init; }

    /// <summary>True in the slots of free and video deals.</summary>
    public required bool IsFree { get; init; }
    public required DateTime UpdateDate { get; init; }

    /// <summary>The window's number within its day, from 1.</summary>
    public required int UpdateCount { get; init; }
    public required DateTime EndDate { get; init; }
    public int PurchaseCount { get; set; }

    public bool IsOfferwall => DailyDealData.HasPriceCurrency(CurrencyKeys.Tapjoy, 0);
    public bool Expired => _timeService.GetServerTime() > EndDate;
    public bool IsBuyable => !IsOfferwall && IsBuyCountUnderLimit() && !Expired;
    public bool IsBought => !IsOfferwall && !IsBuyCountUnderLimit();

    /// <summary>Whether the card of this bought or expired free deal asks the player to allow notifications.</summary>
    public bool NeedCustomizeComponentsForLocalNoti =>
        !IsBuyable && IsFree && !IsOfferwall && !ServiceLocator.Get<TalvoLocalNotificationService>().CanSendLocalNotifications;
    public bool NeedNotCompletedComponent => IsBuyable || NeedCustomizeComponentsForLocalNoti;

    public override bool IsAvailableInTime(DateTime time) => EndDate > time;

    public override bool IsBuyCountUnderLimit() => PurchaseCount <= 0;
}
