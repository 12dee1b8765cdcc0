namespace Talvo.GameLogic;

/// <summary>What the parts of a run ask of the run itself.</summary>
public interface IGameLogic
{
    /// <summary>Whether the player may go on after the next death.</summary>
    bool NeedRevive { get; set; }

    /// <summary>He goes on after every death, at once and for nothing.</summary>
    bool FreeRevive { get; set; }
}
