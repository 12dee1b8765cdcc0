namespace Talvo.Props;

/// <summary>The environments to which scenery can be restricted.</summary>
public enum eEnvironments
{
    Venice = 0x16_01_01_01,
    Washington,
    MayanRiviera,
    DroskIsland,
    SpyAgency,
    MayanPiramid,
}
