namespace Talvo.Character;

/// <summary>The ways that a flying runner takes while he keeps his place.</summary>
public enum FlyAmplitudeType
{
    Curvy = 0,
    Line = 1,
}
