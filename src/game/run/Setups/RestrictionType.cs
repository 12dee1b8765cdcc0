namespace Talvo.Track;

public enum RestrictionType
{
    /// <summary>Leaves nothing but what is listed. Empty lists do not count.</summary>
    Spawn = 0,

    /// <summary>Leaves the listed road types only, and of them neither the listed roads nor the listed schemes.</summary>
    NotSpawn = 1,
}
