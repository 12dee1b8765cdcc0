/*
 * Names head and back gear as single bits that combine freely.
 */
namespace Talvo.Art.Figures.Agents;

[Flags]
public enum Accessories
{
    None = 0,
    Sunglasses = 1,
    Mask = 2,
    Monocle = 4,
    Moustache = 8,
    BowlerHat = 16,
    Goggles = 32,
    Headset = 64,
    Rockets = 128,
}
