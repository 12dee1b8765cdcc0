namespace Korvat.Analytics;

/// <summary>Names of the analytics events that the framework sends.</summary>
public static class AnalyticsEvents
{
    public const string PURCHASE_STARTED = "RealMoneyPurchaseStarted";
    public const string PURCHASE_ENDED = "RealMoneyPurchaseEnded";
    public const string SCREEN_VISIT = "ScreenVisit";
}
