namespace Talvo.Track;

public enum RestrictionType
{
    /// <summary>Keeps only the listed items. Empty lists are ignored.</summary>
    Spawn = 0,

    /// <summary>Keeps only the listed road types, and removes the listed roads and schemes from them.</summary>
    NotSpawn = 1,
}
