/*
 * Copies x, y and z unchanged, with no axis flipped, between Korvat.Maths.Vector3 and
 * System.Numerics.Vector3, and scales the latter.
 */
namespace Korvat.Utils;

public static class VectorUtils
{
    public static System.Numerics.Vector3 ToEngineVector(this Maths.Vector3 vector) => new(vector.x, vector.y, vector.z);

    public static Maths.Vector3 ToKorvatVector(this System.Numerics.Vector3 vector) => new(vector.X, vector.Y, vector.Z);

    public static System.Numerics.Vector3 ScaledBy(this System.Numerics.Vector3 vector, float scale) => vector * scale;
}
