namespace Talvo.GameLogic;

public interface IGameSpeedManager
{
    float GameSpeed { get; }

    /// <summary>The game speed after the next step.</summary>
    float GetNextSpeedModifier();
}
