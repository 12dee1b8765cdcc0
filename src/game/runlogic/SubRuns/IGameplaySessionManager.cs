using Talvo.Character;
using Talvo.Powerups;

namespace Talvo.GameLogic;

/// <summary>Knows which part of a run is played: on foot, in flight or in a vehicle.</summary>
public interface IGameplaySessionManager
{
    IBoostersManager BoostersManager { get; }

    /// <summary>Ends the present part and begins that of the control.</summary>
    void SetCurrentInGameRun(IControl control);
}
