using System.Numerics;

namespace Talvo.Character;

/// <summary>How an agent flies. The lean values go from -1 to 1.</summary>
public struct FlyControlSetup
{
    /// <summary>How much turns and moves to the side make him lean.</summary>
    public float BlendStrengthX;

    /// <summary>What that lean loses in a second.</summary>
    public float DampingX;

    /// <summary>What the lean up or down loses in a second at a steady height.</summary>
    public float BlendStrengthY;

    /// <summary>What it gains in a second while he rises or sinks.</summary>
    public float DampingY;

    /// <summary>The speed to the side.</summary>
    public float BlendToTargetSpeedX;

    /// <summary>The speed up and down.</summary>
    public float BlendToTargetSpeedY;

    /// <summary>On the speed along the track.</summary>
    public float SpeedMultiplier;

    /// <summary>Where he flies, seen from his place on the track.</summary>
    public Vector3 Offset;
}
