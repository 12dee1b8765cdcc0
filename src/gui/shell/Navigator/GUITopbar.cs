/*
 * Holds the view side of the top bar, which MainNavigatorController fills and listens to. Each
 * currency appears twice: as a transform in GUITopbar, which gives a position to fly to, and as a
 * data field in TopbarFields, which shows the amount.
 */
using Korvat.GUIEngine;
using Stage;

namespace Talvo.GUI;

public class GUITopbar : GUINavigatorBar
{
    public DataModel<TopbarFields> Fields = new();

    /// <summary>The targets of flying rewards.</summary>
    public Transform SoftCurrency = null!;
    public Transform HardCurrency = null!;
}

public class TopbarFields : DataRow
{
    public EventField OnOptions = null!;
    public EventField OnNews = null!;
    public EventField OnMessages = null!;
    public EventField OnStoreSoftCurrency = null!;
    public EventField OnStoreHardCurrency = null!;
    public DataField SoftCurrency = null!;
    public DataField HardCurrency = null!;
    public DataField MenuBadge = null!;
    public DataField OptionsBadge = null!;
    public DataField MessagesBadge = null!;
    public DataField NewsBadge = null!;
}
