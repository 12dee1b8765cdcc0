namespace Talvo.Art.Screen;

/// <summary>A button's colour indicates its purpose.</summary>
public enum ButtonColor
{
    /// <summary>The primary action; at most one per screen.</summary>
    Gold,

    /// <summary>Spends currency.</summary>
    Green,

    /// <summary>Shows details.</summary>
    Blue,

    /// <summary>Plays a video.</summary>
    Violet,

    /// <summary>Leaves or closes.</summary>
    Red,

    /// <summary>Disabled.</summary>
    Disabled,
}
