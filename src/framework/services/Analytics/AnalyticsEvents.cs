namespace Korvat.Analytics;

/// <summary>The events that the framework itself sends.</summary>
public static class AnalyticsEvents
{
    public const string PURCHASE_STARTED = "RealMoneyPurchaseStarted";
    public const string PURCHASE_ENDED = "RealMoneyPurchaseEnded";
    public const string SCREEN_VISIT = "ScreenVisit";
}
