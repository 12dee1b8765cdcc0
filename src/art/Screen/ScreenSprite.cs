namespace Talvo.Art.Screen;

/// <summary>The shared GUI sprites that have no variants. Those marked as white are meant to be tinted.</summary>
public enum ScreenSprite
{
    // Backgrounds, nine-sliced
    Panel,
    PanelGleam,
    Well,
    Row,
    Paper,
    Bubble,
    BubbleTail,
    PhotoFrame,

    // White
    White,
    Plate,
    Fade,
    Glow,
    Rays,
    FolderTab,
    StampFrame,
    RouteDot,
    Podium,
    Confetti,
    Sparkle,

    // The frame around the menus
    Ribbon,
    Shield,
    TabBar,
    OpenTab,

    // Cards and their decorations
    CardLight,
    CardFoot,
    CardVeil,
    CalendarLeaf,
    Clip,
    Pin,
    Medal,
    Burst,
    SaleFlag,

    // Counters and controls
    Pill,
    Plus,
    Badge,
    Dot,
    BrightDot,
    SwitchOn,
    SwitchOff,
    SliderHandle,
    TickBox,
    TickMark,

    // HUD
    Multiplier,
    Gadget,
    GadgetCharge,
    GadgetSpent,
    SkillTile,
    Halo,
    Banner,
    Reticle,
    Stopwatch,
    StopwatchElapsed,
    Clock,
    ClockCharge,
    Needle,
}
