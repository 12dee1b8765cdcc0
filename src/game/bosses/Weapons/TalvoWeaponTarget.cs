/*
 * Offers its own transform as the aim point and stores hit callbacks.
 */
using Stage;

namespace Talvo.Bosses;

/// <inheritdoc cref="WeaponTarget"/>
public class TalvoWeaponTarget : Script, WeaponTarget
{
    public Action<WeaponControl>? OnHit { get; set; }
    public Transform TargetTransform => Transform;
}
