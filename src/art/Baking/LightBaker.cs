namespace Talvo.Art.Baking;

/// <summary>Computes sun visibility and ambient occlusion at a point by casting rays against the surrounding geometry.</summary>
public sealed class LightBaker(TriangleBvh surroundings)
{
    /// <summary>Direction to the sun, over the runner's right shoulder. It is the same in all moods because shadows are baked.</summary>
    public static readonly Vector3 TowardsSun = Vector3.Normalize(new(0.42f, 0.85f, -0.40f));

    private const float SkyRayLength = 4;
    private const float SunRayLength = 80;
    private const float SunSize = 0.05f;
    private const int SunRays = 8;

    /// <summary>Cosine-weighted hemisphere directions on a Fibonacci spiral.</summary>
    private static readonly Vector3[] SkyRays =
    [
        .. Enumerable
            .Range(0, 40)
            .Select(i =>
            {
                var share = (i + 0.5f) / 40;
                var (sin, cos) = MathF.SinCos(i * 2.399963f);
                return new Vector3(MathF.Sqrt(share) * cos, MathF.Sqrt(1 - share), MathF.Sqrt(share) * sin);
            }),
    ];

    /// <summary>Returns sun visibility in x and sky visibility in y, each from 0 to 1.</summary>
    public Vector2 LightAt(Vector3 position, Vector3 normal)
    {
        var from = position + normal * 0.02f;
        return new(SunAt(from, normal), SkyAt(from, normal));
    }

    /// <summary>Sun visibility from 0 to 1 at a point slightly above a surface.</summary>
    public float SunAt(Vector3 from, Vector3 normal)
    {
        if (Vector3.Dot(normal, TowardsSun) <= 0)
            return 0;
        var (right, up) = TangentsOf(TowardsSun);
        var unoccluded = 0;
        for (var ray = 0; ray < SunRays; ray++)
        {
            var radius = MathF.Sqrt((ray + 0.5f) / SunRays) * SunSize;
            var (sin, cos) = MathF.SinCos(ray * 2.4f);
            var direction = Vector3.Normalize(TowardsSun + (right * cos + up * sin) * radius);
            if (surroundings.Raycast(from, direction, SunRayLength) >= SunRayLength)
                unoccluded++;
        }
        return unoccluded / (float)SunRays;
    }

    /// <summary>Sky visibility from 0 to 1 at a point slightly above a surface.</summary>
    public float SkyAt(Vector3 from, Vector3 normal)
    {
        var (right, up) = TangentsOf(normal);
        var unoccluded = 0f;
        foreach (var ray in SkyRays)
            unoccluded += surroundings.Raycast(from, right * ray.X + normal * ray.Y + up * ray.Z, SkyRayLength) / SkyRayLength;
        var open = unoccluded / SkyRays.Length;
        return (open + open * open) / 2;
    }

    private static (Vector3 Right, Vector3 Up) TangentsOf(Vector3 direction)
    {
        var right = Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        return (right, Vector3.Cross(direction, right));
    }
}
