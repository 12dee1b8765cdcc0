namespace Stage;

/// <summary>A set of mixer group volumes, from 0 to 1, that the mixer can transition to.</summary>
public sealed class MixerSnapshot : DataAsset
{
    public float SoundVolume { get; set; } = 1;
    public float MusicVolume { get; set; } = 1;

    /// <inheritdoc cref="MixerGroup.Continuous"/>
    public float ContinuousVolume { get; set; } = 1;

    /// <summary>Starts from the current volumes, replacing any running transition.</summary>
    /// <param name="seconds">In real time; 0 is immediate.</param>
    public void TransitionTo(float seconds) => SoundWorld.MoveTo(this, seconds);
}
