/*
 * Declares the view of the skill upgrade popup, which AbilityUpgradePopupController fills and
 * whose buttons it wires.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>Tutorials point at its child "UpgradeableComponent".</summary>
public class GUIAbilityUpgradePopup : GUIScreen
{
    public DataModel<AbilityUpgradePopupFields> Fields = new();
    /// <summary>
    /// Holds one row per currency in the price; cleared and refilled on each refresh.
    /// </summary>
    public DataModel<AbilityUpgradePrice> ItemList = new();

    /// <summary>Replaces the button while the skill's level has reached the agent's rank.</summary>
    public SceneObject BlockedByCharacterText = null!;
}

public class AbilityUpgradePopupFields : DataRow
{
    public DataField TypeName = null!;
    public DataField Name = null!;
    public DataField SkillIcon = null!;
    /// <summary>
    /// Receives a localization key, "unlock" or "upgrade", rather than finished text.
    /// </summary>
    public DataField UpgradeButtonText = null!;
    public DataField ActualLevel = null!;
    public DataField CurrentLevelDescription = null!;
    public DataField NextLevel = null!;
    public DataField NextLevelDescription = null!;
    public EventField OnClose = null!;
    public EventField OnUpgrade = null!;
}

public class AbilityUpgradePrice : DataRow
{
    public DataField Icon = null!;
    /// <summary>
    /// The text can contain a colour tag, which marks an amount the player can't pay.
    /// </summary>
    public DataField Amount = null!;
}
