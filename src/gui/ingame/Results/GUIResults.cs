/*
 * Declares what the level result screen binds. ResultsController fills the episode fields and
 * plays the sounds, while ResultsControllerBase reaches the shared fields through
 * ResultsFieldsBase.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>The result screen of a level.</summary>
public class GUIResults : GUIScreen
{
    public DataModel<ResultsFields> Fields = new();
    public DataModel<RewardItemList> ItemList = new();
    public GUIContainer Container = null!;
    public AudioSource VictorySound = null!;
    public AudioSource DefeatSound = null!;
}

public class ResultsFields : ResultsFieldsBase
{
    public DataField Episode_Title = null!;
    public DataField Episode_ObjectivesDescription = null!;
    public DataField Episode_ObjectivesIcon = null!;
    /// <summary>
    /// These three receive the raw target value, or null without an objective; Episode_Objective1
    /// to 3 receive the same target as a formatted whole number.
    /// </summary>
    public DataField Episode_Objectives1 = null!;
    public DataField Episode_Objectives2 = null!;
    public DataField Episode_Objectives3 = null!;
    public DataField Episode_LevelRewardSlot1 = null!;
    public DataField Episode_LevelRewardSlot2 = null!;
    public DataField Episode_LevelRewardSlot3 = null!;
    public DataField Episode_StarsComponent = null!;
    public DataField Episode_Star1 = null!;
    public DataField Episode_Star2 = null!;
    public DataField Episode_Star3 = null!;
    public DataField Episode_Objective1 = null!;
    public DataField Episode_Objective2 = null!;
    public DataField Episode_Objective3 = null!;
    /// <summary>
    /// Alternatives: the controller shows NextButtons if the next level can be played, and
    /// AgainButton otherwise.
    /// </summary>
    public DataField NextButtons = null!;
    public DataField AgainButton = null!;
    public DataField EnergyIcon = null!;
    public DataField NextEnergy = null!;
    public DataField AgainEnergy = null!;
    /// <summary>
    /// Bound only when the intro ends, so it has no effect before that.
    /// </summary>
    public EventField OnNext = null!;
}
