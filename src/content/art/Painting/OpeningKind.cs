namespace Talvo.Art.Painting;

/// <summary>How a window or door ends at the top.</summary>
public enum OpeningKind
{
    Straight,
    Round,

    /// <summary>A flame-like point, as on old trading houses.</summary>
    Ogee,
}
