using Talvo.Objectives;

namespace Talvo.GameLogic;

/// <summary>How a run ended, and what it has counted.</summary>
public interface IGameResult
{
    GameEnd GameEnd { get; set; }
    ObjectiveStats Stats { get; }
    float GameTimeInSeconds { get; set; }
}
