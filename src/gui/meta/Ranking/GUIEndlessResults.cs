using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUIEndlessResults : GUIScreen
{
    public DataModel<ResultFields> Fields = new();
    public Color PromotedColor;
    public Color DemotedColor;
}

public class ResultFields : DataRow
{
    /// <summary>The event of the shown result.</summary>
    public uint ID;
    public EventField OnClose = null!;
    public EventField OnClaim = null!;
    public DataField ActualPosition = null!;
    public DataField RewardItem = null!;
    public DataField PromotionType = null!;
    public DataField PromotionHeader = null!;

    /// <summary>The league of the next event, as are <see cref="LeagueName"/> and <see cref="PromotionInfo"/>.</summary>
    public DataField LeagueIcon = null!;
    public DataField LeagueName = null!;
    public DataField PromotionInfo = null!;
}
