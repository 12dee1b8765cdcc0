/*
 * Exposes its own scene transform as the mount point, with an authored mirror flag.
 */
using Stage;

namespace Talvo.Bosses;

/// <inheritdoc cref="WeaponSlot"/>
public class TalvoWeaponSlot : Script, WeaponSlot
{
    [Authored]
    internal bool _mirrorWeaponX;

    public Transform SlotTransform => Transform;
    public bool MirrorWeaponX => _mirrorWeaponX;
}
