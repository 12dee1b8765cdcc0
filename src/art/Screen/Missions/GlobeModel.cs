using SkiaSharp;
using Talvo.Art.Painting;

namespace Talvo.Art.Screen.Missions;

/// <summary>
/// The globe of the mission briefing: a unit sphere and the map of an invented world, on which a dotted route joins the environments.
/// Positions are longitude and latitude in degrees.
/// </summary>
public static class GlobeModel
{
    private const int MapWidth = 1536;
    private const int MapHeight = MapWidth / 2;

    /// <summary>The angle that a pixel of the map covers, in radians.</summary>
    private const float PixelAngle = MathF.Tau / MapWidth;

    public static Vector2 Capital => new(-42, 32);
    public static Vector2 Lagoon => new(14, 30);
    public static Vector2 Jungle => new(-20, -14);

    /// <summary>The centres and angular radii of the round masses that the continents are made of.</summary>
    private static (Vector2 Center, float Radius)[] LandMasses =>
        [
            (new(-52, 36), 20),
            (new(-80, 46), 19),
            (new(-66, 16), 9),
            (new(-22, -16), 19),
            (new(-30, -42), 12),
            (new(30, 42), 17),
            (new(66, 42), 24),
            (new(46, 2), 17),
            (new(52, -26), 11),
            (new(-12, 50), 6),
            (new(-8, 17), 4),
            (new(-70, -22), 5),
            (new(12, -40), 5),
            (new(112, 24), 20),
            (new(130, -26), 17),
            (new(-140, 4), 12),
        ];

    public static Mesh CreateSphere()
    {
        const int columns = 64;
        const int rows = columns / 2;
        var uvs = Enumerable
            .Range(0, (columns + 1) * (rows + 1))
            .Select(i => new Vector2(i % (columns + 1) / (float)columns, i / (columns + 1) / (float)rows))
            .ToArray();
        var points = Array.ConvertAll(uvs, uv => Direction(new(360 * uv.X - 180, 180 * uv.Y - 90)));
        var corners = Enumerable.Range(0, columns * rows).Select(quad => quad + quad / columns);
        return new()
        {
            Name = "screen/globe",
            Vertices = points,
            Normals = points,
            Uvs = uvs,
            Triangles = [.. corners.SelectMany(i => new[] { i, i + columns + 2, i + columns + 1, i, i + 1, i + columns + 2 })],
        };
    }

    /// <summary>Returns an equirectangular PNG file.</summary>
    public static byte[] PaintMap() =>
        ArtCache.Get(
            "screen/globe",
            () =>
            {
                var masses = Array.ConvertAll(
                    LandMasses,
                    mass => (Center: Direction(mass.Center), Radius: float.DegreesToRadians(mass.Radius))
                );
                var (waves, dots) = (CreateWaves(), CreateRouteDots());
                var pixels = new SKColor[MapWidth * MapHeight];
                for (var i = 0; i < pixels.Length; i++)
                {
                    var position = new Vector2(360 * (i % MapWidth + 0.5f) / MapWidth - 180, 90 - 180 * (i / MapWidth + 0.5f) / MapHeight);
                    var point = Direction(position);
                    var roughness = waves.Sum(wave => MathF.Sin(Vector3.Dot(point, wave.Vector) + wave.Phase) / wave.Vector.Length());
                    var inland = masses.Max(mass => mass.Radius - Vector3.Distance(point, mass.Center)) + 0.13f * roughness;
                    pixels[i] = WithRoute(ColorAt(position, inland, roughness), point, dots).ToSkia();
                }

                using var bitmap = new SKBitmap(MapWidth, MapHeight) { Pixels = pixels };
                using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
                return file.ToArray();
            }
        );

    /// <summary>Longitude 0 on the equator faces a camera that looks along +z.</summary>
    private static Vector3 Direction(Vector2 position)
    {
        var (longitude, latitude) = (float.DegreesToRadians(position.X), float.DegreesToRadians(position.Y));
        return new(MathF.Sin(longitude) * MathF.Cos(latitude), MathF.Sin(latitude), -MathF.Cos(longitude) * MathF.Cos(latitude));
    }

    /// <summary>Plane waves whose sum roughens the coasts without a seam.</summary>
    private static (Vector3 Vector, float Phase)[] CreateWaves()
    {
        var random = new Random(3);
        return
        [
            .. Enumerable
                .Range(0, 22)
                .Select(i =>
                    (Direction(new(random.Between(-180, 180), random.Between(-70, 70))) * (7 + 1.7f * i), random.Between(0, MathF.Tau))
                ),
        ];
    }

    /// <summary>Small dots along the route, and a large one at each environment.</summary>
    private static (Vector3 Point, float Radius)[] CreateRouteDots()
    {
        const int dotsPerLeg = 11;
        Vector3[] stops = [Direction(Lagoon), Direction(Capital), Direction(Jungle)];
        return
        [
            .. from leg in Enumerable.Range(0, stops.Length)
            from dot in Enumerable.Range(0, dotsPerLeg)
            let point = Vector3.Lerp(stops[leg], stops[(leg + 1) % stops.Length], (float)dot / dotsPerLeg)
            select (Vector3.Normalize(point), dot == 0 ? 0.04f : 0.014f),
        ];
    }

    /// <param name="inland">The angle from the nearest coast in radians; negative at sea.</param>
    private static Color ColorAt(Vector2 position, float inland, float roughness)
    {
        const float gridStep = 20;
        var toGrid = Vector2.Abs(position - Vector2.Round(position / gridStep) * gridStep);
        var toLine = float.DegreesToRadians(MathF.Min(toGrid.X * MathF.Cos(float.DegreesToRadians(position.Y)), toGrid.Y));
        var color = Over(Color.Hex("2478E2"), Color.White, 0.003f - toLine, opacity: 0.2f);
        color = Over(color, Color.Hex("5FE0F5"), inland + 0.075f, opacity: 0.22f);
        color = Over(color, Color.Hex("5FE0F5"), inland + 0.032f, opacity: 0.45f);
        color = Over(color, Color.Hex("FFE7A6"), inland);
        color = Over(color, Color.Hex("74D873"), inland - 0.016f);
        color = Over(color, Color.Hex("3DB86A"), inland - 0.11f + 0.1f * roughness);
        color = Over(color, Color.Hex("1F9460"), inland - 0.22f + 0.2f * roughness);
        return Over(color, Color.Hex("F2F8FF"), float.DegreesToRadians(MathF.Abs(position.Y) - 73) + 0.15f * roughness);
    }

    private static Color WithRoute(Color color, Vector3 point, (Vector3 Point, float Radius)[] dots)
    {
        var inside = dots.Max(dot => dot.Radius - Vector3.Distance(point, dot.Point));
        return Over(Over(color, ScreenColors.Ink9, inside + 0.008f), ScreenColors.Gold, inside);
    }

    /// <summary>Blends one colour over another where the signed distance is positive, with an anti-aliased edge.</summary>
    private static Color Over(Color below, Color above, float distance, float opacity = 1) =>
        below.Mix(above, opacity * Math.Clamp(distance / PixelAngle + 0.5f, 0, 1));
}
