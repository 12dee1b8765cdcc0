namespace Talvo.Sounds;

/// <summary>What a button does, by its sound.</summary>
public enum GUISoundGroup
{
    DEFAULT,
    FORWARD,
    BACK,
}
