namespace Talvo.GUI;

/// <summary>The questions of the rating popup.</summary>
public enum RateMeState
{
    DO_YOU_LIKE_TALVO,
    GIVE_US_FEEDBACK,
    RATE_ME,
}
