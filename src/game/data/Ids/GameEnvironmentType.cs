namespace Talvo.Definitions;

/// <summary>The environments in which runs take place.</summary>
public enum GameEnvironmentType : uint
{
    Common,
    Venice = 0x16_01_01_01,
    Washington,
    Mayan,
}
