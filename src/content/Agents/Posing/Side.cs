/*
 * Selects the limbs to change; Left and Right also serve as joint offsets 0 and 1.
 */
namespace Talvo.Content.Agents.Posing;

internal enum Side
{
    Left,
    Right,
    Both,
}
