using Stage;

namespace Talvo.Bosses;

/// <summary>A point that weapons aim at.</summary>
public interface WeaponTarget
{
    /// <summary>Called with the weapon that hit.</summary>
    Action<WeaponControl>? OnHit { get; set; }
    Transform TargetTransform { get; }
}
