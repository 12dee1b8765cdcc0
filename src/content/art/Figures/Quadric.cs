/*
 * Holds the ten distinct entries of a symmetric 4 by 4 matrix, so that any number of planes takes
 * the same room and adding two sums is adding their entries. OfPlane makes the matrix of one
 * plane, At reads the error at a point and Lowest solves for the point where it is least.
 */
using System.Numerics;

namespace Talvo.Art.Figures;

/// <summary>The sum of the squared distances from a set of planes, as a function of the point.</summary>
internal readonly record struct Quadric(
    double XX,
    double XY,
    double XZ,
    double XW,
    double YY,
    double YZ,
    double YW,
    double ZZ,
    double ZW,
    double WW
)
{
    /// <summary>
    /// The normal must have length 1, or the result is no true distance. The plane y = 2 with
    /// weight 1 gives YY = 1, YW = -2 and WW = 4; at y = 5 that makes 25 - 20 + 4 = 9, the square
    /// of 3.
    /// </summary>
    public static Quadric OfPlane(Vector3 normal, Vector3 point, double weight)
    {
        double x = normal.X,
            y = normal.Y,
            z = normal.Z,
            w = -Vector3.Dot(normal, point);
        return new(
            weight * x * x,
            weight * x * y,
            weight * x * z,
            weight * x * w,
            weight * y * y,
            weight * y * z,
            weight * y * w,
            weight * z * z,
            weight * z * w,
            weight * w * w
        );
    }

    public static Quadric operator +(Quadric a, Quadric b) =>
        new(
            a.XX + b.XX,
            a.XY + b.XY,
            a.XZ + b.XZ,
            a.XW + b.XW,
            a.YY + b.YY,
            a.YZ + b.YZ,
            a.YW + b.YW,
            a.ZZ + b.ZZ,
            a.ZW + b.ZW,
            a.WW + b.WW
        );

    public double At(Vector3 point)
    {
        double x = point.X,
            y = point.Y,
            z = point.Z;
        return XX * x * x + YY * y * y + ZZ * z * z + 2 * (XY * x * y + XZ * x * z + YZ * y * z + XW * x + YW * y + ZW * z) + WW;
    }

    /// <summary>The point with the least error; null where the planes leave it open.</summary>
    public Vector3? Lowest()
    {
        var a = YY * ZZ - YZ * YZ;
        var b = XY * ZZ - YZ * XZ;
        var c = XY * YZ - YY * XZ;
        var determinant = XX * a - XY * b + XZ * c;
        // Planes that are all parallel, or all run along one direction, leave a line or plane of
        // equally good points and a determinant near 0.
        if (Math.Abs(determinant) < 1e-14)
            return null;
        // Cramer's rule for the point where the slope is zero; the minus signs of the right-hand
        // side follow in the return.
        var x = XW * a - XY * (YW * ZZ - YZ * ZW) + XZ * (YW * YZ - YY * ZW);
        var y = XX * (YW * ZZ - YZ * ZW) - XW * b + XZ * (XY * ZW - YW * XZ);
        var z = XX * (YY * ZW - YW * YZ) - XY * (XY * ZW - YW * XZ) + XW * c;
        return new Vector3((float)(-x / determinant), (float)(-y / determinant), (float)(-z / determinant));
    }
}
