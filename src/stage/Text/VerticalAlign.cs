/*
 * Selects how TextLayout.Place computes the first baseline.
 */
namespace Stage;

public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
    /// <summary>
    /// Centres the span from the first line's capital tops to the last baseline.
    /// </summary>
    CapLine,
}
