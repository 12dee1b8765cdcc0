namespace Talvo.Track;

public enum AbilityTutorialTriggerType
{
    TextBubble = 0,

    /// <summary>Shortens the protection after a revive, or gives it back.</summary>
    ProtectionChanger = 1,
}
