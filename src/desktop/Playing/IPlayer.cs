using Stage;

namespace Talvo.Desktop.Playing;

/// <summary>Who plays, and how time goes by for it.</summary>
internal interface IPlayer
{
    IInputDevice Input { get; }

    /// <summary>The length of the next frame in seconds; null when the player has had enough.</summary>
    float? NextFrame();

    /// <summary>A frame is drawn and about to be shown.</summary>
    void Look(GameWindow window);
}
