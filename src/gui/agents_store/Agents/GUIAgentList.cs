using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIAgentList : GUITabScreen
{
    public GUIScrollListNew ContentScrollList = null!;
    public DataModel<AgentListFields> Fields = new();
    public TabDataModel<AgentListContentFields> ContentFields = new();
    public DataModel<AgentListCharacterFields> CharacterFields = new();
}

public class AgentListFields : DataRow
{
    public EventField OnSort = null!;
    public EventField OnClose = null!;
}

public class AgentListContentFields : DataRow
{
    public DataField Title = null!;
}

public class AgentListCharacterFields : DataRow
{
    public CharacterDisplayModel? CharacterModel;
    public DataField Slot = null!;
    public DataField Name = null!;
}
