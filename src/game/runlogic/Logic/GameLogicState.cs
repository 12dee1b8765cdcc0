/*
 * Names the states on the run's stack: Ingame replaces Init, Cinematic and Paused lie on top, and
 * Ended replaces everything.
 */
namespace Talvo.GameLogic;

public enum GameLogicState
{
    Init,
    Ingame,
    Cinematic,
    Paused,
    Ended,
}
