namespace Korvat.Definitions;

/// <summary>The outcome of a purchase.</summary>
public enum StoreResponse
{
    Unknown = 0,
    Started = 1,
    Success = 2,
    Canceled = 3,
    Failed = 4,
    StoreUnreachable = 5,
    FailedAuthentication = 6,
    TimedOut = 7,
    ProductUnavailable = 8,
    AlreadyConsumed = 9,
    CannotConsume = 10,
    InvalidReceipt = 11,
    UnknownItem = 12,
    PurchasePending = 13,
    ValidationFailed = 14,
    NoInternet = 15,
    AlreadyClaimed = 16,
}
