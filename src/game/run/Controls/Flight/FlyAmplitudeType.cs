namespace Talvo.Character;

/// <summary>The shape of a flying runner's sway.</summary>
public enum FlyAmplitudeType
{
    Curvy = 0,
    Line = 1,
}
