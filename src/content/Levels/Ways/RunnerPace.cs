using Talvo.Data;

namespace Talvo.Content.Levels;

/// <summary>How an agent of a class runs at a game speed. The game speeds up everything but the player, who has to think.</summary>
internal sealed record RunnerPace(CharacterClassData Class, float GameSpeed)
{
    /// <summary>In real seconds.</summary>
    private const float Thinking = 0.25f;

    private const float LaneWidth = 1.4f;

    public float ThinkingDistance => Class.Speed * GameSpeed * Thinking;
    public float LaneChangeDistance => Class.Speed * LaneWidth / Class.SwipeSpeed;

    public override string ToString() => $"an agent of the class {Class.Type} at game speed {GameSpeed:0.##}";
}
