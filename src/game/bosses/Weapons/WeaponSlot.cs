using Stage;

namespace Talvo.Bosses;

/// <summary>The attachment point of a weapon.</summary>
public interface WeaponSlot
{
    Transform SlotTransform { get; }

    /// <summary>Whether the sideways curve of projectiles is mirrored.</summary>
    bool MirrorWeaponX { get; }
}
