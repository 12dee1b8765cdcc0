/*
 * Runs a time-limited endless event as a game mode. The constructor passes no level to the base
 * class; it reads the event's row, builds a level from it through MakeLevel and copies over the
 * difficulty curve and reward frequency. The window in which it can be played comes from the row's
 * dates, while the title, unlock level and on/off switch are those of field training. Because
 * IsEndless is true, IngameObjectiveController counts the objective without awarding stars.
 */
using Korvat.Util;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Objectives;

namespace Talvo.GameMode;

/// <summary>An endless event. It has no level in the balance, so it creates one with a random mood of the event.</summary>
public partial class GmEndlessEvent : GmBase
{
    public GmEndlessEvent(LiveOpsEndlessData liveOpsEndlessData)
        : base(null, LevelDifficulty.Normal)
    {
        ArgumentNullException.ThrowIfNull(liveOpsEndlessData);
        LiveOpsEndlessData = liveOpsEndlessData;
        GameModeData = _balanceService.GameMode[(uint)GameModeType.FieldTraining];
        IsReviveAlwaysEnabled = true;
        // Fills the gap left by the null level given to the base constructor. The mood is drawn
        // here, so two instances made from the same row can differ in mood.
        LevelData = MakeLevel(liveOpsEndlessData);
        EnvironmentData = _balanceService.Environments[liveOpsEndlessData.EnvironmentReference];
        StartDifficulty = liveOpsEndlessData.StartDifficulty;
        EndDifficulty = liveOpsEndlessData.EndDifficulty;
        DifficultyPerMinute = liveOpsEndlessData.DifficultyPerMinute;
        RewardingSchemeFrequency = liveOpsEndlessData.RewardingSchemeFrequency;
        // An ability reference of 0 means the event has none; Ability is then left unset and
        // GetAbilityDescription returns null.
        if (liveOpsEndlessData.Ability != 0)
            Ability = new(
                _balanceService.Abilities[liveOpsEndlessData.Ability],
                liveOpsEndlessData.AbilityReference,
                liveOpsEndlessData.AbilityValue,
                environment: 0
            );
    }

    public LiveOpsEndlessData LiveOpsEndlessData { get; }

    public override bool IsEndless() => true;

    public override string GetTitle() => _localizationService.GetLocalizationName((uint)GameModeType.FieldTraining);

    public override DateTime GetStartDate() => LiveOpsEndlessData.StartDate;

    public override DateTime GetEndDate() => LiveOpsEndlessData.EndDate;

    public override bool IsTimerMode() => true;

    /// <summary>The elapsed fraction of the event's duration.</summary>
    public override float GetProgress() => LiveOpsEndlessData.GetProgress(Now);

    public override int GetUnlockLevel() => LevelOf(General.UnlockLevel_FieldTraining);

    public override bool IsAvailable() => IsOn(General.GamemodeFieldtrainingEnable);

    /// <summary>
    /// IsAvailable reads the global switch, whereas this checks the event's own time window against
    /// the current time.
    /// </summary>
    public override bool IsEnabledToPlay() => LiveOpsEndlessData.IsAvailableInTime(Now);

    public override BalanceData? GetMainTextureBalanceData() => GameModeData;

    public string? GetAbilityDescription() =>
        LiveOpsEndlessData.Ability == 0
            ? null
            : FormatUtil.FormatText(
                _localizationService.GetLocalizationDescription(LiveOpsEndlessData.Ability),
                LiveOpsEndlessData.AbilityValue,
                _localizationService.GetLocalizationName(LiveOpsEndlessData.AbilityReference)
            );

    private static LevelData MakeLevel(LiveOpsEndlessData row)
    {
        // Two rows by three stars, with only the first cell filled: one objective in the first
        // star's column. The other cells stay null, and so does the whole second grid passed
        // below.
        var objectives = new Objective?[2, 3];
        objectives[0, 0] = row.Objective;
        // Moods needs at least one entry, because indexing an empty array throws.
        var mood = row.Moods[SharedRandom.Range(0, row.Moods.Length)];
        return new(0, 0, 0, 0, "", 0, 0, objectives, new Objective?[2, 3], 0, row.EnvironmentReference, mood, 1, SetType.Common);
    }
}
