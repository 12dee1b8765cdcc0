namespace Talvo.Art.Screen;

/// <summary>The colour of a button tells what it does.</summary>
public enum ButtonColor
{
    /// <summary>The next step; one on a screen.</summary>
    Gold,

    /// <summary>Spends something.</summary>
    Green,

    /// <summary>Shows more.</summary>
    Blue,

    /// <summary>Plays a video.</summary>
    Violet,

    /// <summary>Leaves or closes.</summary>
    Red,

    /// <summary>Cannot be used now.</summary>
    Off,
}
