namespace Talvo.Revive;

/// <summary>The outcome of a revive attempt. Every value except <see cref="NoRevive"/> continues the run.</summary>
public enum ReviveResult
{
    NoRevive,

    /// <summary>Revived by the pigeon of that name.</summary>
    Pipsa,
    FreeReviveChance,
    BoughtRevive,
    WatchVideo,

    /// <summary>The video was cancelled.</summary>
    Cancelled,
}
