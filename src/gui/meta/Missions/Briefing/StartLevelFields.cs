/*
 * Names the briefing's elements, which StartLevelController fills, shows, hides and wires to
 * clicks. The members start as null! and must be bound before the controller's InitializeEx uses
 * them.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

public class StartLevelFields : DataRow
{
    public DataField Title = null!;
    public DataField TopbarInfo = null!;
    public DataField EpisodeComponents = null!;
    /// <summary>
    /// Of this and NoEventComponents at most one shows: this for an open endless event, the other
    /// for a closed one.
    /// </summary>
    public DataField EndlessComponents = null!;
    public DataField NoEventComponents = null!;
    public DataField EnvironmentComponent = null!;
    public DataField EnvironmentIcon = null!;
    public DataField EnvironmentName = null!;
    public DataField EnvironmentCarIcon = null!;
    /// <summary>
    /// Shown when a needed car is missing; OnPlay is disabled at the same time.
    /// </summary>
    public DataField NoCar = null!;
    public DataField EndsInTime = null!;
    public DataField EndsInTimeValue = null!;
    /// <summary>
    /// Takes a fraction, where 1 means that the time is up.
    /// </summary>
    public DataField EndsInProgress = null!;

    public DataField Episode_ObjectivesDescription = null!;
    public DataField Episode_Level = null!;
    public DataField Episode_BestScore = null!;
    public DataField Episode_ObjectivesIcon = null!;
    /// <summary>
    /// SetObjectives pairs these three targets with the three stars by number, so a change to
    /// either set must be matched there.
    /// </summary>
    public DataField Episode_Objectives1 = null!;
    public DataField Episode_Objectives2 = null!;
    public DataField Episode_Objectives3 = null!;
    public DataField Episode_Star1 = null!;
    public DataField Episode_Star2 = null!;
    public DataField Episode_Star3 = null!;
    public DataField Episode_DropChanceComponent = null!;
    public DataField Episode_DropChanceSlot = null!;
    public DataField Episode_FirstRewardComponent = null!;
    public DataField Episode_FirstRewardSlot = null!;
    public DataField Episode_LevelDifficulty = null!;
    public EventField Episode_OnChangeLevel = null!;
    public EventField FieldTraining_OnTopAgents = null!;
    public EventField AgencyInfos = null!;

    public DataField LevelEnergy = null!;
    public EventField OnLevelEnergy = null!;
    public DataField LevelEnergyIcon = null!;
    /// <summary>
    /// Takes turns with EnergyRefreshTime: each energy tick shows one and hides the other.
    /// </summary>
    public DataField LevelEnergyValue = null!;
    public DataField EnergyRefreshTime = null!;
    /// <summary>
    /// The price of one run, whereas LevelEnergy shows the stock.
    /// </summary>
    public DataField LevelEnergyCost = null!;
    public DataField LevelEnergyCostIcon = null!;
    public DataField LevelEnergyCostValue = null!;
    public DataField AutoRunEnergy = null!;
    public DataField AutoRunEnergyIcon = null!;
    public DataField AutoRunEnergyValue = null!;
    public EventField OnAutoRun = null!;
    public DataField AutoRunIcon = null!;
    public DataField AutoRunValue = null!;
    public EventField OnPlay = null!;
    public DataField OnPlayText = null!;
}
