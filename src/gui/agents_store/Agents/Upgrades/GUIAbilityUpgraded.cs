/*
 * Declares the view that AbilityUpgradedController fills after a skill purchase.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>Tutorials point at its child "ButtonOk".</summary>
public class GUIAbilityUpgraded : GUIScreen
{
    public DataModel<AbilityUpgradedFields> Fields = new();

    /// <summary>Hosts the skill widget.</summary>
    public SceneObject SkillSlot = null!;
}

public class AbilityUpgradedFields : DataRow
{
    public DataField Headline = null!;
    public DataField Title = null!;
    public DataField Description = null!;
    /// <summary>
    /// Gets the screen's SkillSlot object as its scene object before its model is updated.
    /// </summary>
    public SkillField SkillSlot = null!;
    public EventField OnOk = null!;
}
