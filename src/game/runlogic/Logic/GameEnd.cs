namespace Talvo.GameLogic;

public enum GameEnd
{
    /// <summary>The player has left the run.</summary>
    Aborted,
    Normal,
}
