using Talvo.Objectives;

namespace Talvo.GameLogic;

/// <summary>How a run ended, and its statistics.</summary>
public interface IGameResult
{
    GameEnd GameEnd { get; set; }
    ObjectiveStats Stats { get; }
    float GameTimeInSeconds { get; set; }
}
