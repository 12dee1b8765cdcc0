namespace Talvo.GameLogic;

public interface IGameSpeedManager
{
    float GameSpeed { get; }

    /// <summary>Returns the game speed after the next step.</summary>
    float GetNextSpeedModifier();
}
