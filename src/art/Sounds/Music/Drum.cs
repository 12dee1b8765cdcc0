/*
 * Names the drums; DrumKit records every member, seeded by its value.
 */
namespace Talvo.Art.Sounds.Music;

internal enum Drum
{
    Kick,
    Snare,
    SideStick,
    Brush,
    Snap,
    Hat,
    Ride,
    Crash,
    HighTom,
    LowTom,
    HighConga,
    LowConga,
    Shaker,
}
