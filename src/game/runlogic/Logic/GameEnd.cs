namespace Talvo.GameLogic;

public enum GameEnd
{
    /// <summary>The player quit the run.</summary>
    Aborted,
    Normal,
}
