namespace Talvo.GUI;

/// <summary>The section at which the store opens.</summary>
public enum StoreOpenType
{
    None,
    SpecialOffer,
    DailyDeal,
    MysteryBox,
    HardCurrency,
    SoftCurrency,
    Bundle,
    FreeItems,
    FreeMysteryBox,
}
