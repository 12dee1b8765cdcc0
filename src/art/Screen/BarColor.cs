/*
 * Lists a bar's colour choices; Gold, being 0, is the default.
 */
namespace Talvo.Art.Screen;

public enum BarColor
{
    Gold,
    Cyan,
    Violet,
}
