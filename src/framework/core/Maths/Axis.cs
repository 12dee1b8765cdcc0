/*
 * Combinable axis flags, one bit per axis, so XZ is 1 | 4 = 5.
 */
namespace Korvat.Maths;

[Flags]
public enum Axis
{
    None = 0,
    X = 1,
    Y = 2,
    XY = X | Y,
    Z = 4,
    XZ = X | Z,
    YZ = Y | Z,
    XYZ = X | Y | Z,
}
