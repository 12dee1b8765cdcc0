using Talvo.Character;
using Talvo.Powerups;

namespace Talvo.GameLogic;

/// <summary>Tracks the current part of a run: on foot, in flight or in a vehicle.</summary>
public interface IGameplaySessionManager
{
    IBoostersManager BoostersManager { get; }

    /// <summary>Ends the current part and starts the one for the given control.</summary>
    void SetCurrentInGameRun(IControl control);
}
