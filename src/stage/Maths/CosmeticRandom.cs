using System.Numerics;

namespace Stage;

/// <summary>
/// Random numbers for visual and sound effects. Drawing from them does not change a seeded run, unlike <see cref="SharedRandom"/>.
/// </summary>
public static class CosmeticRandom
{
    public static Random Generator => Random.Shared;

    public static Vector2 InsideCircle()
    {
        var (sin, cos) = MathF.SinCos(Generator.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Generator.NextSingle());
    }

    public static Vector3 InsideSphere()
    {
        var height = Generator.NextSingle() * 2 - 1;
        var (sin, cos) = MathF.SinCos(Generator.NextSingle() * MathF.Tau);
        var width = MathF.Sqrt(1 - height * height);
        return new Vector3(width * cos, height, width * sin) * MathF.Cbrt(Generator.NextSingle());
    }
}
