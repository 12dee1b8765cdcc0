using Talvo.Art.Streets;
using Talvo.Data;

namespace Talvo.Content.Levels;

/// <summary>A character class at a game speed. The game speed scales everything except the player's reaction time.</summary>
internal sealed record RunnerPace(CharacterClassData Class, float GameSpeed)
{
    /// <summary>Reaction time in real seconds.</summary>
    private const float ReactionTime = 0.25f;

    public float ReactionDistance => Class.Speed * GameSpeed * ReactionTime;
    public float LaneChangeDistance => Class.Speed * RoadLayout.LaneWidth / Class.SwipeSpeed;

    public override string ToString() => $"an agent of the class {Class.Type} at game speed {GameSpeed:0.##}";
}
