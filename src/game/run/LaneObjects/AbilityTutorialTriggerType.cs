namespace Talvo.Track;

public enum AbilityTutorialTriggerType
{
    TextBubble = 0,

    /// <summary>Toggles between the shortened and the normal revive protection time.</summary>
    ProtectionChanger = 1,
}
