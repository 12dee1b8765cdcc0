/*
 * Numbers gadgets independently of the sub-ids in GadgetType: Glide is 10 here but has sub-id 5
 * there, so one cannot be converted to the other by number.
 */
namespace Talvo.Balance.Utils;

public enum GadgetSkinKind
{
    Vacuum = 1,
    FlameThrowerUmbrella = 2,
    FreezeGun = 3,
    Jetpack = 4,
    MagneticHoverboard = 5,
    DoubleSC = 6,
    DoubleScore = 7,
    KittenBomb = 8,
    RunningShoes = 9,
    Glide = 10,
    PigeonDravel = 11,
    Multipen = 12,
    Watch = 13,
}
