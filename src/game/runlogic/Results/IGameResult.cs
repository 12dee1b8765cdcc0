using Talvo.Objectives;

namespace Talvo.GameLogic;

/// <summary>How a run ended, and its statistics.</summary>
public interface IGameResult
{
    GameEnd GameEnd { get; set; }
    ObjectiveStats Stats { get; }
    float GameTimeInSeconds { get; set; }

    /// <summary>Identifies the run when its bonus video is paid; 0 if the server has not accepted the run, which then has no bonus.</summary>
    long TransactionLogId { get; set; }
}
