/*
 * Computes smooth pseudo-random noise from a fixed permutation table, so equal inputs give equal
 * results. Noise finds the unit cell around a point, hashes each of its eight corners to a
 * gradient, and blends the corner values along x, then y, then z. Fbm sums several scaled calls to
 * Noise. Nothing is written after the table is loaded.
 */
namespace Korvat.Utils;

/// <summary>Deterministic gradient noise, zero at integer coordinates. The 1D and 2D overloads are slices of the 3D noise.</summary>
public static class Perlin
{
    private static readonly byte[] Permutation = Convert.FromHexString(
        "97a0895b5a0f830dc95f6035c2e907e18c24671e458e086325f0150a17be0694f778ea4b001ac53e5efcdbcb75230b2039b12158"
            + "ed953857ae147d88aba844af4aa547868b301ba64d929ee7536fe57a3cd385e6dc695c29372ef528f4668f3641193fa101d85049"
            + "d14c84bbd05912a9c8c4878274bc9f56a4646dc6adba034034d9e2fa7c7b05ca2693767eff5255d4cfce3be32f103a11b6bd1c2a"
            + "dfb7aad577f898022c9aa346dd99659ba72bac09811627fd13626c6e4f71e0e8b2b97068daf661e4fb22f2c1eed2900cbfb3a2f1"
            + "513391ebf90eef6b31c0d61fb5c76a9db854ccb07379322d7f0496fe8aeccd5dde72431d1848f38d80c34e42d73d9cb4"
    );

    public static float Noise(float x) => Noise(x, 0, 0);

    public static float Noise(float x, float y) => Noise(x, y, 0);

    public static float Noise(float x, float y, float z)
    {
        // Floor, unlike a plain cast, rounds negatives down: -0.25 lies in cell -1 at offset 0.75.
        // The local functions below capture the reduced x, y and z, so they must run only after
        // the subtractions.
        var (left, low, near) = ((int)MathF.Floor(x), (int)MathF.Floor(y), (int)MathF.Floor(z));
        x -= left;
        y -= low;
        z -= near;
        return MathUtils.Lerp(Layer(0), Layer(1), Fade(z));

        float Layer(int back) => MathUtils.Lerp(Line(0, back), Line(1, back), Fade(y));

        float Line(int up, int back) => MathUtils.Lerp(Corner(0, up, back), Corner(1, up, back), Fade(x));

        // The gradient is applied to the offset from this corner, which is zero at the corner
        // itself; that makes the noise vanish at integer coordinates.
        float Corner(int right, int up, int back) => Gradient(Hash(left + right, low + up, near + back), x - right, y - up, z - back);
    }

    /// <summary>Fractional Brownian motion: each octave doubles the frequency and halves the amplitude.</summary>
    public static float Fbm(float x, int octave) => Fbm(x, 0, 0, octave);

    /// <inheritdoc cref="Fbm(float, int)"/>
    public static float Fbm(float x, float y, int octave) => Fbm(x, y, 0, octave);

    /// <inheritdoc cref="Fbm(float, int)"/>
    public static float Fbm(float x, float y, float z, int octave)
    {
        // Zero or negative octaves return 0. Three octaves weigh 0.5, 0.25 and 0.125 at scales 1,
        // 2 and 4.
        var sum = 0f;
        for (var (amplitude, scale) = (0.5f, 1f); octave > 0; octave--, amplitude /= 2, scale *= 2)
            sum += amplitude * Noise(scale * x, scale * y, scale * z);
        return sum;
    }

    /// <summary>
    /// Maps 0, 0.5 and 1 to themselves, with zero slope and curvature at both ends, so neighbouring
    /// cells join without a visible crease.
    /// </summary>
    private static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>
    /// Masking after each addition keeps every index in 0..255, also for negative cells (-1 &amp;
    /// 255 = 255), and makes the noise repeat every 256 units along each axis.
    /// </summary>
    private static int Hash(int x, int y, int z) => Permutation[(Permutation[(Permutation[x & 255] + y) & 255] + z) & 255];

    /// <summary>Dot product with one of the twelve cube-edge gradients.</summary>
    private static float Gradient(int hash, float x, float y, float z)
    {
        // The low four bits choose two components and their signs: 5 gives -x + z. Sixteen values
        // cover twelve edges, so 12 to 15 repeat the gradients of 0, 9, 1 and 11.
        var edge = hash & 15;
        var u = edge < 8 ? x : y;
        var v =
            edge < 4 ? y
            : edge is 12 or 14 ? x
            : z;
        return ((edge & 1) == 0 ? u : -u) + ((edge & 2) == 0 ? v : -v);
    }
}
