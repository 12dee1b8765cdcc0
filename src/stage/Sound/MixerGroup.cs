namespace Stage;

/// <summary>Groups of sounds with separate volumes.</summary>
public enum MixerGroup
{
    Sound,
    Music,

    /// <summary>Continuous sounds, such as engines. Their volume is relative to that of <see cref="Sound"/>.</summary>
    Continuous,
}
