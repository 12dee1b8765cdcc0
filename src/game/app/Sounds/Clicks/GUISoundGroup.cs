namespace Talvo.Sounds;

/// <summary>Button categories that have their own click sound.</summary>
public enum GUISoundGroup
{
    DEFAULT,
    FORWARD,
    BACK,
}
