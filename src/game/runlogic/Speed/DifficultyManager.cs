namespace Talvo.GameLogic;

/// <summary>How hard the road ahead may be. It grows with the time of the run.</summary>
public interface DifficultyManager
{
    float Difficulty { get; }
    void Pause();
    void Start();
    void Reset();
}
