namespace Stage;

/// <summary>
/// The audio backend. Each voice belongs to one source; the engine tracks playback time and decides when a sound has ended.
/// </summary>
public interface ISoundDevice
{
    /// <summary>
    /// The engine calls the other members only while this is true. Sounds that are already playing then start at their current position.
    /// </summary>
    bool IsOpen { get; }

    /// <summary>Replaces the voice's current sound. A non-looping sound ends by itself.</summary>
    /// <param name="from">The first sample to play.</param>
    void Start(int voice, AudioClip clip, bool loops, int from);

    /// <param name="volume">0 to 1.</param>
    /// <param name="pitch">Speed, 1 is normal.</param>
    /// <param name="pan">-1 is left, 1 is right.</param>
    void Set(int voice, float volume, float pitch, float pan);

    void Stop(int voice);
}
