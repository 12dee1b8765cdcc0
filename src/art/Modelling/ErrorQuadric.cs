/*
 * Stores the ten distinct entries of a symmetric 4x4 matrix that sums up a set of planes. OfPlane
 * makes the matrix for one plane, + merges sets, ErrorAt evaluates the sum at a point and
 * BestPoint solves for its minimum. The planes themselves need not be kept.
 */
namespace Talvo.Art.Modelling;

/// <summary>Quadric error metric: the weighted sum of squared distances from a point to a set of planes.</summary>
public readonly record struct ErrorQuadric(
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
    /// The normal must have unit length for the error to be a true squared distance. For normal (0,
    /// 1, 0), point (0, 2, 0) and weight 3, w is -2, so YY = 3, YW = -6 and WW = 12; ErrorAt (0, 5,
    /// 0) then gives 5 * (15 - 12) + 12 = 27, which is 3 * 3².
    /// </summary>
    public static ErrorQuadric OfPlane(Vector3 normal, Vector3 point, double weight)
    {
        var (x, y, z, w) = ((double)normal.X, (double)normal.Y, (double)normal.Z, -(double)Vector3.Dot(normal, point));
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

    public static ErrorQuadric operator +(ErrorQuadric a, ErrorQuadric b) =>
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

    public double ErrorAt(Vector3 point)
    {
        var (x, y, z) = ((double)point.X, (double)point.Y, (double)point.Z);
        // Entries off the diagonal occur twice in the symmetric matrix, hence the factors of 2.
        return x * (XX * x + 2 * (XY * y + XZ * z + XW)) + y * (YY * y + 2 * (YZ * z + YW)) + z * (ZZ * z + 2 * ZW) + WW;
    }

    /// <summary>Returns the point with the smallest error, or null if the quadric is singular.</summary>
    public Vector3? BestPoint()
    {
        var minorX = YY * ZZ - YZ * YZ;
        var minorY = XY * ZZ - YZ * XZ;
        var minorZ = XY * YZ - YY * XZ;
        var determinant = XX * minorX - XY * minorY + XZ * minorZ;
        // The determinant vanishes when the planes fix no single point, as with one plane or two
        // that meet in a line. The limit is absolute while the determinant grows with the cube of
        // the weights, so rescaling the weights changes what counts as singular.
        if (Math.Abs(determinant) < 1e-14)
            return null;
        // The minimum is where the gradient is zero, a 3x3 linear system solved by Cramer's rule.
        // The right-hand side is (-XW, -YW, -ZW), which is why the results are negated at the end.
        var x = XW * minorX - XY * (YW * ZZ - YZ * ZW) + XZ * (YW * YZ - YY * ZW);
        var y = XX * (YW * ZZ - YZ * ZW) - XW * minorY + XZ * (XY * ZW - YW * XZ);
        var z = XX * (YY * ZW - YW * YZ) - XY * (XY * ZW - YW * XZ) + XW * minorZ;
        return new((float)(-x / determinant), (float)(-y / determinant), (float)(-z / determinant));
    }
}
