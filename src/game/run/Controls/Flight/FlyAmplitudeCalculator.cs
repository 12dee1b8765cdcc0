using System.Numerics;

namespace Talvo.Character;

/// <summary>Computes a flying runner's side-to-side sway between random targets.</summary>
public interface FlyAmplitudeCalculator
{
    /// <summary>Width of the sway area.</summary>
    float HLimit { get; set; }

    /// <summary>Height of the sway area.</summary>
    float VLimit { get; set; }

    /// <summary>Fraction of the half width, measured from the centre, that contains no sway targets.</summary>
    float HLimitOuterRatio { get; set; }
    float VLimitOuterRatio { get; set; }
    float Speed { get; set; }
    void Apply(float deltatime, ref Vector3 position);
    void Reset();
}
