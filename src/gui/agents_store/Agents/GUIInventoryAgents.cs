using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Character;

namespace Talvo.GUI;

/// <summary>The view of the agents tab. Tutorials point at its children "CharacterUpgradableButton" and "SkillPrefab(Clone)2".</summary>
public class GUIInventoryAgents : GUITabScreen
{
    public DataModel<InventoryAgentsFields> Fields = new();
    public DataModel<CharacterList> Characters = new();
    public DataModel<SkillList> Skills = new();
    public SceneObject ButtonLeft = null!;
    public SceneObject ButtonRight = null!;
    public SceneObject InfoPanel = null!;

    /// <summary>Entry i hosts the widget of skill i.</summary>
    public GUIContainer SkillContainer = null!;
    public SwipeComponent SwipeComponent = null!;

    private bool _isSwipeEnabled = true;
    private bool _isLeftVisible = true;
    private bool _isRightVisible = true;

    /// <summary>Hides the arrows and the information panel, and disables swiping.</summary>
    public void BeforeUpgradeScreen()
    {
        (_isLeftVisible, _isRightVisible, _isSwipeEnabled) = (ButtonLeft.IsActive, ButtonRight.IsActive, SwipeComponent.IsEnabled);
        ButtonLeft.IsActive = ButtonRight.IsActive = InfoPanel.IsActive = SwipeComponent.IsEnabled = false;
    }

    /// <summary>Restores the tab after an upgrade screen. Swiping stays off if a tutorial disabled it.</summary>
    public void AfterUpgradeScreen()
    {
        (ButtonLeft.IsActive, ButtonRight.IsActive, SwipeComponent.IsEnabled) = (_isLeftVisible, _isRightVisible, _isSwipeEnabled);
        InfoPanel.IsActive = true;
    }
}

public class InventoryAgentsFields : DataRow
{
    public DataField Agent_LockComponent = null!;
    public DataField Agent_UpgradeMaxed = null!;

    /// <summary>Both upgrade buttons hold the text id of their label.</summary>
    public EventField Agent_OnUpgrade = null!;
    public EventField Agent_OnUpgradeDisabled = null!;
    public DataField Agent_Selected = null!;
    public EventField Agent_OnLocked = null!;
    public EventField Agent_OnSelect = null!;
    public EventField Agent_OnAgents = null!;
    public DataField Agent_Title = null!;
    public EventField OnClose = null!;
    public EventField ButtonLeft = null!;
    public EventField ButtonRight = null!;
    public DataField Agent_Name = null!;
    public DataField Agent_Motto = null!;
    public DataField Agent_Class = null!;

    /// <summary>Holds the model of the agent's card.</summary>
    public DataField Agent_UpgradeProgress = null!;
    public DataField Agent_TokenProgress = null!;
    public DataField Agent_TokenProgressLabel = null!;
    public DataField Agent_ClassTitle = null!;
    public DataField Agent_ClassIcon = null!;
    public DataField Agent_CurrentLevel = null!;
    public DataField Agent_Description = null!;
    public DataField CharacterIcon = null!;
    public Item3DAsyncField CharacterFull3D = null!;
}

public class CharacterList : DataRow
{
    public CharacterDisplayModel? CharacterModel;
    public DataField Slot = null!;

    /// <summary>Visible for the agent on display.</summary>
    public DataField Highlight = null!;
}
