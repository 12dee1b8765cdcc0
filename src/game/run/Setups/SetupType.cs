namespace Talvo.Track;

/// <summary>The two forms of a setup: written in place, or an asset that levels share.</summary>
public enum SetupType
{
    Manual = 0,
    Asset = 1,
}
