using System.Numerics;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUIAgentList : GUITabScreen
{
    /// <summary>Height of the row that contains the sort button.</summary>
    private const float ButtonRowHeight = 180;

    public GUIScrollListNew ContentScrollList = null!;
    public RectTransform Panel = null!;
    public DataModel<AgentListFields> Fields = new();
    public TabDataModel<AgentListContentFields> ContentFields = new();
    public DataModel<AgentListCharacterFields> CharacterFields = new();

    /// <summary>Hides the sort button and removes its row from the panel, whose lower edge does not move.</summary>
    public void HideSortButton()
    {
        Fields.DataRow.OnSort.SetVisible(false);
        Panel.SizeDelta -= new Vector2(0, ButtonRowHeight);
        Panel.AnchoredPosition -= new Vector2(0, ButtonRowHeight / 2);
    }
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
