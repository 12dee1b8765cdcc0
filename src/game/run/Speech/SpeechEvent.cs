using Stage;

namespace Talvo.Character;

/// <summary>What an agent may say when something happens.</summary>
[Authored]
public struct SpeechEvent
{
    [Authored]
    internal ActionType _eventType;

    [Authored]
    internal List<AudioClip>? _sounds;

    /// <summary>Percent.</summary>
    [Authored]
    internal int _chanceToPlay;

    /// <summary>Seconds before he says it.</summary>
    [Authored]
    internal float _delay;
}
