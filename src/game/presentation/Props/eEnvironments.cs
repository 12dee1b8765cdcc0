namespace Talvo.Props;

/// <summary>Places that scenery may belong to.</summary>
public enum eEnvironments
{
    Venice = 0x16_01_01_01,
    Washington,
    MayanRiviera,
    DroskIsland,
    SpyAgency,
    MayanPiramid,
}
