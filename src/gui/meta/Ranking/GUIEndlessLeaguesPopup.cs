/*
 * Declares the bindings of the league popup: a close event, a repeated row for each league and the
 * scroll list that brings the current league into view. RewardSlots groups the numbered fields of
 * a row so that the controller can loop over them.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIEndlessLeaguesPopup : GUIScreen
{
    public DataModel<EndlessLeaguesPopupFields> Fields = new();
    public DataModel<EndlessLeaguesInfo> LeagueList = new();
    public GUIScrollListNew LeagueScrollList = null!;
}

public class EndlessLeaguesPopupFields : DataRow
{
    public EventField OnClose = null!;
}

/// <summary>The row of one league.</summary>
public class EndlessLeaguesInfo : DataRow
{
    public DataField LeagueName = null!;
    public DataField LeagueIcon = null!;
    public DataField PromotionInfoText = null!;
    /// <summary>
    /// Used only for its visibility, which marks the row of the player's league.
    /// </summary>
    public EventField CurrentLeagueBackground = null!;
    /// <summary>
    /// The fields with the same number form one slot and are shown or hidden together. A further
    /// slot would also have to be added to RewardSlots to be filled.
    /// </summary>
    public DataField PlacementRequirement1 = null!;
    public DataField Icon1 = null!;
    public DataField Amount1 = null!;
    public DataField PlacementRequirement2 = null!;
    public DataField Icon2 = null!;
    public DataField Amount2 = null!;
    public DataField PlacementRequirement3 = null!;
    public DataField Icon3 = null!;
    public DataField Amount3 = null!;

    /// <summary>The three reward slots, from left to right.</summary>
    public (DataField Placement, DataField Icon, DataField Amount)[] RewardSlots =>
        [(PlacementRequirement1, Icon1, Amount1), (PlacementRequirement2, Icon2, Amount2), (PlacementRequirement3, Icon3, Amount3)];
}
