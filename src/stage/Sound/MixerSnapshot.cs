namespace Stage;

/// <summary>Volumes of the mixer groups, 0 to 1, to which it can move.</summary>
public sealed class MixerSnapshot : DataAsset
{
    public float SoundVolume { get; set; } = 1;
    public float MusicVolume { get; set; } = 1;

    /// <summary>Replaces a running transition and begins at the volumes of this moment.</summary>
    /// <param name="seconds">In real time; 0 is at once.</param>
    public void TransitionTo(float seconds) => SoundWorld.MoveTo(this, seconds);
}
