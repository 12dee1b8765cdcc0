/*
 * Holds the tab's back button, which AgencyWarsController connects to the navigator's OnAgency.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class AgencyWarsFields : DataRow
{
    public EventField BackButton = null!;
}

public class GUIAgencyWars : GUITabScreen
{
    public DataModel<AgencyWarsFields> Fields = new();
}
