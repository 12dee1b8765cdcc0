namespace Talvo.Definitions;

/// <summary>Where a run takes place.</summary>
public enum GameEnvironmentType : uint
{
    Common,
    Venice = 0x16_01_01_01,
    Washington,
    Mayan,
}
