namespace Talvo.Track;

/// <summary>
/// Steps through a level's segment providers. A run plays the main part, and can switch to a part of another type and return.
/// </summary>
public interface WorldNavigator
{
    SegmentProvider? Current { get; }

    /// <summary>Does nothing if the level has no such type.</summary>
    /// <param name="returnPosition">Where the main part resumes, unless the new part has its own end position.</param>
    void ChangeWorldPart(WorldPartType type, SegmentPosition returnPosition);

    /// <summary>Does not advance while another part is playing.</summary>
    SegmentPosition GetCurrentMainPosition();

    /// <summary>Jumps to the current part's end sequence.</summary>
    void EndWorldPart();
    void Next();
}
