using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIAgency : GUITabScreen
{
    public DataModel<AgencyFields> Fields = new();
}

public class AgencyFields : DataRow
{
    public EventField OnPlay = null!;
}
