namespace Talvo.Character;

/// <summary>How a runner on foot moves. Values may be joined to sets.</summary>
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

    /// <summary>A change of lane that the road asks for.</summary>
    SwipeForce = 256,
}
