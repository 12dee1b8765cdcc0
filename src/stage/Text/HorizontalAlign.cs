/*
 * Names the horizontal alignments; Left is 0, hence the default.
 */
namespace Stage;

public enum HorizontalAlign
{
    Left,
    Center,
    Right,
}
