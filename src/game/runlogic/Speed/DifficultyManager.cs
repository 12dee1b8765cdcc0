namespace Talvo.GameLogic;

/// <summary>Provides the track difficulty, which grows during a run.</summary>
public interface DifficultyManager
{
    float Difficulty { get; }
    void Pause();
    void Start();
    void Reset();
}
