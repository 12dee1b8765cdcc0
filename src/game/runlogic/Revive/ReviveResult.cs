namespace Talvo.Revive;

/// <summary>What came of a death. Everything but <see cref="NoRevive"/> lets the run go on.</summary>
public enum ReviveResult
{
    NoRevive,

    /// <summary>The pigeon of that name has carried the runner back.</summary>
    Pipsa,
    FreeReviveChance,
    BoughtRevive,
    WatchVideo,

    /// <summary>A video was left early.</summary>
    Cancelled,
}
