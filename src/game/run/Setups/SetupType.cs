namespace Talvo.Track;

/// <summary>Whether a setup is defined inline or in a shared asset.</summary>
public enum SetupType
{
    Manual = 0,
    Asset = 1,
}
