namespace Talvo.GameLogic;

/// <summary>The run as seen by its modules.</summary>
public interface IGameLogic
{
    /// <summary>Whether a revive is possible after the next death.</summary>
    bool NeedRevive { get; set; }

    /// <summary>Whether every death is followed by an immediate free revive.</summary>
    bool FreeRevive { get; set; }
}
