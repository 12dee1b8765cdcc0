namespace Talvo.Track;

/// <summary>
/// Tells what comes next on the track. A run plays its main part; when it changes into another kind, it plays a stretch of that and
/// comes back.
/// </summary>
public interface WorldNavigator
{
    SegmentProvider? Current { get; }

    /// <summary>Does nothing for a kind that the level does not have.</summary>
    /// <param name="returnPosition">Where the main part goes on, unless the new stretch says it itself.</param>
    void ChangeWorldPart(WorldPartType type, SegmentPosition returnPosition);

    /// <summary>Stands still while another kind is played.</summary>
    SegmentPosition GetCurrentMainPosition();

    /// <summary>Goes to the end of the present stretch.</summary>
    void EndWorldPart();
    void Next();
}
