namespace Stage;

/// <summary>What the player can turn down by itself.</summary>
public enum MixerGroup
{
    Sound,
    Music,
}
