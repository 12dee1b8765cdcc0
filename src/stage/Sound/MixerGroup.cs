namespace Stage;

/// <summary>Volume groups that the player can control separately.</summary>
public enum MixerGroup
{
    Sound,
    Music,
}
