using System.Numerics;

namespace Talvo.Character;

/// <summary>Lets a flying runner swing from side to side, each time to another place.</summary>
public interface FlyAmplitudeCalculator
{
    /// <summary>The width of the area in which he swings.</summary>
    float HLimit { get; set; }

    /// <summary>Its height.</summary>
    float VLimit { get; set; }

    /// <summary>The part of half the width, from the middle on, where no swing ends.</summary>
    float HLimitOuterRatio { get; set; }
    float VLimitOuterRatio { get; set; }
    float Speed { get; set; }
    void Apply(float deltatime, ref Vector3 position);
    void Reset();
}
