/*
 * Three corners fix a parallelogram, slanted or not: the fourth is BottomLeft + TopRight -
 * BottomRight.
 */
using System.Numerics;

namespace Stage;

public readonly record struct CharacterBox(Vector2 BottomLeft, Vector2 BottomRight, Vector2 TopRight);
