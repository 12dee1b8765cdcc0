namespace Talvo.Art.Screen;

/// <summary>Large shared images. Use these wherever an icon would be drawn larger than 240 units.</summary>
public enum ScreenIllustration
{
    Logo,
    Seal,
    Shield,
    Laurels,
    Clipboard,
    Calendar,
    Trophy,
    Pass,
    Envelope,
    CarrierPigeon,
    Stopwatch,
    DrainedBolt,
    Radar,
    RadarSweep,
    Plane,
    Star,
    EmptyStar,
    Glove,
    SwipeArrow,
    ArrowKey,
    SpaceBar,
    SpeakerBadge,
    TapRing,
    Dial,
}
