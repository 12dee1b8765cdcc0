/*
 * Holds the view side of the bottom bar and has no logic of its own. MainNavigatorController
 * exposes the world positions of the transforms, attaches the click handlers to the event fields
 * and writes the badges and the icon through the data row.
 */
using Korvat.GUIEngine;
using Stage;

namespace Talvo.GUI;

public class GUIBottombar : GUINavigatorBar
{
    public DataModel<BottombarFields> Fields = new();

    /// <summary>The targets of flying rewards.</summary>
    public Transform Store = null!;
    public Transform Agents = null!;
    public Transform Missions = null!;
    public Transform PlayerProfile = null!;
    public Transform Agency = null!;
}

public class BottombarFields : DataRow
{
    public EventField OnStore = null!;
    public EventField OnInventory = null!;
    public EventField OnMissions = null!;
    public EventField OnAgency = null!;
    public EventField OnPlayerProfile = null!;
    public DataField StoreBadge = null!;
    public DataField InventoryBadge = null!;
    public DataField MissionsBadge = null!;
    public DataField AgencyBadge = null!;
    public DataField PlayerProfileBadge = null!;
    public DataField PlayerIcon = null!;
    /// <summary>
    /// InitButtons hides this button and attaches no click handler to it.
    /// </summary>
    public EventField OnMissionsEditor = null!;
}
