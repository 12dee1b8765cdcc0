using Stage;

namespace Talvo.Character;

/// <summary>The voice lines for one event.</summary>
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

    /// <summary>Seconds before the line plays.</summary>
    [Authored]
    internal float _delay;
}
