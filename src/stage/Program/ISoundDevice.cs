namespace Stage;

/// <summary>Makes sounds heard. A voice is one source; the stage keeps the time and says when a sound ends.</summary>
public interface ISoundDevice
{
    /// <summary>Replaces what the voice played. A sound that does not loop ends by itself.</summary>
    /// <param name="from">The sample to begin with.</param>
    void Start(int voice, AudioClip clip, bool loops, int from);

    /// <param name="volume">0 to 1.</param>
    /// <param name="pitch">Speed, 1 is normal.</param>
    /// <param name="pan">-1 is left, 1 is right.</param>
    void Set(int voice, float volume, float pitch, float pan);

    void Stop(int voice);
}
