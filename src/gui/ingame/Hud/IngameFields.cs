/*
 * Holds the handles through which the controller writes to the HUD; it has no logic of its own.
 * The controller reaches them through Row, which reads _gui.Fields.DataRow. Nothing here assigns
 * them, and null! only silences the compiler, so they must be filled before InitializeEx uses
 * them.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>The fields of the HUD.</summary>
public class IngameFields : DataRow
{
    /// <summary>
    /// Its click raises the same event as the back key, and EnablePause shows or hides it.
    /// </summary>
    public EventField OnPause = null!;
    public EventField OnSkipIntro = null!;
    public DataField Topbar = null!;
    public DataField FieldTrainingComponent = null!;
    public DataField EpisodeComponent = null!;
    public DataField Currency = null!;
    public DataField Distance = null!;
    public DataField Score = null!;
    public DataField ScoreComponent = null!;
    public DataField ScoreProgressComponent = null!;
    public DataField ScoreProgress = null!;
    public DataField ScoreMultiplier = null!;
    public DataField ScoreMultiplierProgress = null!;
    public DataField ScoreMultiplierValue = null!;
    /// <summary>
    /// Visible only if the game mode has league data.
    /// </summary>
    public DataField ScoreRankIcon = null!;

    public DataField ActualObjective1Icon = null!;
    /// <summary>
    /// Targets of the three stars. InitObjectives pairs each with the progress and star field of
    /// the same number.
    /// </summary>
    public DataField ActualObjective1Value1 = null!;
    public DataField ActualObjective1Value2 = null!;
    public DataField ActualObjective1Value3 = null!;
    public DataField ActualObjective1Progress1 = null!;
    public DataField ActualObjective1Progress2 = null!;
    public DataField ActualObjective1Progress3 = null!;
    public DataField ActualObjective1Star1 = null!;
    public DataField ActualObjective1Star2 = null!;
    public DataField ActualObjective1Star3 = null!;
    public DataField Objective1Value = null!;
    /// <summary>
    /// The value to reach next; it moves on when an objective is completed.
    /// </summary>
    public DataField Objective1ValueNext = null!;
    public EventField ObjectiveCompleteComponent = null!;
    public EventField ObjectiveText = null!;
    public EventField ObjectiveStartComponent = null!;
    public DataField ObjectiveStartText = null!;

    public DataField AvoidTime = null!;
    public DataField SlotItems = null!;
    public DataField Counter = null!;
    public DataField SkillComponents = null!;
    /// <summary>
    /// Hidden while a vehicle is active or a boss is being fought.
    /// </summary>
    public DataField GadgetComponent = null!;
    public DataField GadgetAmount = null!;
    public DataField VehicleComponent = null!;
    public DataField BossHP = null!;
    /// <summary>
    /// Written only when the health differs from the value it already holds.
    /// </summary>
    public DataField BossHPProgress = null!;
    public DataField PigeonProgressComponent = null!;
    public DataField PigeonProgressValue = null!;

    /// <summary>
    /// Switched with the whole HUD, whereas the numbered labels below are shown one at a time as
    /// points come in.
    /// </summary>
    public DataField ActionPoints = null!;
    /// <summary>
    /// The four labels are taken in turn, and after the fourth comes the first again.
    /// </summary>
    public DataField ActionPoints1 = null!;
    public DataField ActionPoints2 = null!;
    public DataField ActionPoints3 = null!;
    public DataField ActionPoints4 = null!;
    /// <summary>
    /// Receives the number of the clip to play, after its label has been hidden and shown to rewind
    /// it.
    /// </summary>
    public DataField ActionPointsAnim1 = null!;
    public DataField ActionPointsAnim2 = null!;
    public DataField ActionPointsAnim3 = null!;
    public DataField ActionPointsAnim4 = null!;

    public DataField Callout_PG01 = null!;
    public DataField Callout_PG02 = null!;
    public DataField Callout_PG03 = null!;
    public DataField BossPigeonCallout = null!;
    public DataField ReviveComponent = null!;
    /// <summary>
    /// Stays hidden until stamina changes for the first time.
    /// </summary>
    public DataField Stamina = null!;
    public DataField StaminaProgress = null!;
    public DataField StaminaTime = null!;

    public DataField CarMode = null!;
    public DataField RunPerformanceProgressBar = null!;
    public DataField RunPerformanceProgress = null!;
    public DataField DistanceBooster = null!;
    public DataField DistanceBoosterCoutner = null!;
    public DataField DistanceBoosterValue = null!;
    public DataField ScoreBooster = null!;
    public DataField ScoreBoosterCoutner = null!;
    public DataField ScoreBoosterValue = null!;
    /// <summary>
    /// Receives the performance value of the vehicle mode.
    /// </summary>
    public DataField TachoMeterSpeed = null!;
    /// <summary>
    /// Whole seconds left, rewritten only when the number changes.
    /// </summary>
    public DataField TachoMeterTimer = null!;
    public DataField SpeedBonus = null!;
}
