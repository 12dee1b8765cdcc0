namespace Talvo.Art.Painting;

/// <summary>The shape of the top of a window or door.</summary>
public enum OpeningKind
{
    Straight,
    Round,

    /// <summary>A pointed arch with S-curved sides.</summary>
    Ogee,
}
