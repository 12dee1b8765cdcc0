using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUIEndlessResults : GUIScreen
{
    public DataModel<ResultFields> Fields = new();
    public SceneObject Confetti = null!;
    public SceneObject Laurels = null!;
    public Color PromotedColor;
    public Color DemotedColor;
}

public class ResultFields : DataRow
{
    /// <summary>The id of the event whose result is shown.</summary>
    public uint ID;
    public EventField OnClose = null!;
    public EventField OnClaim = null!;
    public DataField ActualPosition = null!;
    public DataField GroupSize = null!;
    public DataField RewardItem = null!;
    public DataField PromotionType = null!;
    public DataField PromotionHeader = null!;

    /// <summary>This field and the next two describe the player's league in the next event.</summary>
    public DataField LeagueIcon = null!;
    public DataField LeagueName = null!;
    public DataField PromotionInfo = null!;
}
