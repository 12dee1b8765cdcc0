/*
 * Identifies gadgets by item id under kind 0x09; only the sub-id differs, so FreezeGun_01 is
 * 0x09_01_01_03.
 */
namespace Talvo.Definitions;

public enum GadgetType : uint
{
    Vacuum_01 = 0x09_01_01_01,
    FlameThrowerUmbrella_01,
    FreezeGun_01,
    Jetpack_01,
    Glide_01,
    PigeonDravel_01,
}
