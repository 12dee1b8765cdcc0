namespace Talvo.Character;

/// <summary>States of the on-foot runner, combinable as flags.</summary>
[Flags]
public enum CharacterStateType : uint
{
    None = 0,
    Run = 1,
    Jump = 2,
    Swipe = 4,
    Slide = 8,
    Falling = 16,
    Die = 32,
    Dash = 64,
    BigJump = 128,

    /// <summary>A lane change forced by an obstacle.</summary>
    SwipeForce = 256,
}
