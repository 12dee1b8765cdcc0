using System.Numerics;

namespace Talvo.Character;

/// <summary>Flight settings of an agent. Lean values range from -1 to 1.</summary>
public struct FlyControlSetup
{
    /// <summary>How strongly turns and sideways movement add to the sideways lean.</summary>
    public float BlendStrengthX;

    /// <summary>Decay of the sideways lean per second.</summary>
    public float DampingX;

    /// <summary>Decay of the vertical lean per second at constant height.</summary>
    public float BlendStrengthY;

    /// <summary>Growth of the vertical lean per second while climbing or descending.</summary>
    public float DampingY;

    /// <summary>Sideways speed.</summary>
    public float BlendToTargetSpeedX;

    /// <summary>Vertical speed.</summary>
    public float BlendToTargetSpeedY;

    /// <summary>Multiplies the forward speed.</summary>
    public float SpeedMultiplier;

    /// <summary>Flight position relative to the track position.</summary>
    public Vector3 Offset;
}
