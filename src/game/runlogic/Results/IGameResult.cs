using Talvo.Objectives;

namespace Talvo.GameLogic;

/// <summary>How a run ended, and its statistics.</summary>
public interface IGameResult
{
    GameEnd GameEnd { get; set; }
    ObjectiveStats Stats { get; }
    float GameTimeInSeconds { get; set; }

    /// <summary>
    /// The server's id for this run, required to claim the bonus video. 0 if the server rejected the run; no bonus is offered then.
    /// </summary>
    long TransactionLogId { get; set; }

    /// <summary>The run's rewards; set once the server has accepted the result.</summary>
    InventoryChanges? InventoryChanges { get; set; }
}
