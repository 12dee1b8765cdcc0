using SkiaSharp;
using Talvo.Art.Streets;

namespace Talvo.Art.Vistas;

/// <summary>A software rasterizer for scenery, because the content build has no GPU.</summary>
internal sealed partial class VistaRenderer(Vista vista)
{
    /// <summary>The distance of the horizon from the top, as a fraction of the image.</summary>
    public const float Horizon = 0.54f;

    private const int Size = 1728;

    /// <summary>The focal length in pixels, which gives a field of view of about 64 degrees.</summary>
    private const float FocalLength = 0.8f * Size;
    private const float NearPlane = 0.2f;

    /// <summary>The camera's position. It looks along the roads.</summary>
    private static readonly Vector3 Eye = new(0, 3, 2);

    private readonly float[] _depths = new float[Size * Size];
    private readonly Vector3[] _colors = new Vector3[Size * Size];

    /// <summary>Returns the colour and the opacity of a fragment.</summary>
    private delegate Vector4 FragmentShader(in Fragment fragment);

    public byte[] Render()
    {
        Array.Fill(_depths, float.MaxValue);
        var roads = vista.Roads.Select((road, index) => (Model: road, Origin: index * StreetDraft.Length * Vector3.UnitZ)).ToArray();
        foreach (var (road, origin) in roads)
        {
            foreach (var (from, mesh) in road.Scenery.Concat(road.Details))
                Draw(mesh, origin + from * Vector3.UnitZ, ShadeScenery);
            Draw(road.Ground, origin, GroundShader(new(road.Lightmap)));
            Draw(road.Reflections, origin, ShadeScenery, isDoubleSided: true);
        }
        Draw(vista.FarSet, Eye with { Y = 0 }, ShadeScenery);
        for (var pixel = 0; pixel < _colors.Length; pixel++)
            if (_depths[pixel] == float.MaxValue)
                _colors[pixel] = ShadeSky(RayThrough(pixel % Size, pixel / Size));
        foreach (var (road, origin) in roads)
            Draw(road.Water, origin, ShadeWater);

        using var bitmap = new SKBitmap(Size, Size) { Pixels = Array.ConvertAll(_colors, Grade) };
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private static Vector3 RayThrough(int x, int y) =>
        new((x + 0.5f - Size / 2) / FocalLength, (Size * Horizon - y - 0.5f) / FocalLength, 1);

    private static Vector2 Project(Vector3 point) =>
        new(Size / 2 + point.X / point.Z * FocalLength, Size * Horizon - point.Y / point.Z * FocalLength);

    /// <summary>The world curves down ahead of the camera, as it does in a run.</summary>
    private static Vector3 Bend(Vector3 point)
    {
        const float dropAt100Metres = 7;
        var distance = MathF.Max(0, point.Z) / 100;
        return point with { Y = point.Y - dropAt100Metres * distance * distance };
    }

    private void Draw(Mesh mesh, Vector3 origin, FragmentShader shade, bool isDoubleSided = false)
    {
        var points = Array.ConvertAll(mesh.Vertices, vertex => Bend(vertex + origin - Eye));
        var triangles = mesh.Triangles;
        var attributes = new Attributes(mesh.Normals, mesh.Uvs, mesh.Uvs2, mesh.Colors);
        for (var i = 0; i < triangles.Length; i += 3)
            Fill(points, new(attributes, triangles[i], triangles[i + 1], triangles[i + 2]), shade, isDoubleSided);
    }

    /// <summary>Intersects each pixel's ray with the triangle, which needs no clipping and is perspective-correct.</summary>
    private void Fill(Vector3[] points, Fragment fragment, FragmentShader shade, bool isDoubleSided)
    {
        var (a, b, c) = (points[fragment.A], points[fragment.B], points[fragment.C]);
        var (oppositeA, oppositeB, oppositeC) = (Vector3.Cross(b, c), Vector3.Cross(c, a), Vector3.Cross(a, b));
        var volume = Vector3.Dot(a, oppositeA);
        if (volume == 0 || (volume < 0 && !isDoubleSided))
            return;
        var (low, high) = BoundsOf(a, b, c);
        for (var y = (int)low.Y; y <= high.Y; y++)
        for (var x = (int)low.X; x <= high.X; x++)
        {
            var ray = RayThrough(x, y);
            var weights = new Vector3(Vector3.Dot(ray, oppositeA), Vector3.Dot(ray, oppositeB), Vector3.Dot(ray, oppositeC)) / volume;
            var (depth, pixel) = (1 / Vector3.Sum(weights), y * Size + x);
            if (weights.X < 0 || weights.Y < 0 || weights.Z < 0 || depth >= _depths[pixel])
                continue;
            var color = shade(fragment with { Weights = weights * depth, FromEye = ray * depth });
            _depths[pixel] = depth;
            _colors[pixel] = Vector3.Lerp(_colors[pixel], color.AsVector3(), color.W);
        }
    }

    /// <summary>Returns the pixel bounds of the part of a triangle that lies beyond the near plane.</summary>
    private static (Vector2 Low, Vector2 High) BoundsOf(params ReadOnlySpan<Vector3> vertices)
    {
        var (low, high) = (new Vector2(Size), new Vector2(-1));
        for (var i = 0; i < vertices.Length; i++)
        {
            var (from, to) = (vertices[i], vertices[(i + 1) % vertices.Length]);
            if (from.Z >= NearPlane)
                Include(from);
            if (from.Z < NearPlane != to.Z < NearPlane)
                Include(Vector3.Lerp(from, to, (NearPlane - from.Z) / (to.Z - from.Z)));
        }
        return (Vector2.Max(low, Vector2.Zero), Vector2.Min(high, new(Size - 1)));

        void Include(Vector3 point) => (low, high) = (Vector2.Min(low, Project(point)), Vector2.Max(high, Project(point)));
    }

    private sealed record Attributes(Vector3[] Normals, Vector2[] Uvs, Vector2[] Uvs2, Color[] Colors);

    /// <summary>A point on the triangle between the vertices A, B and C, with their interpolated attributes.</summary>
    private readonly record struct Fragment(Attributes Mesh, int A, int B, int C, Vector3 Weights = default, Vector3 FromEye = default)
    {
        public Vector3 Normal => Vector3.Normalize(Mesh.Normals[A] * Weights.X + Mesh.Normals[B] * Weights.Y + Mesh.Normals[C] * Weights.Z);
        public Vector2 Uv => Mix(Mesh.Uvs);
        public Vector2 Uv2 => Mix(Mesh.Uvs2);
        public Vector4 Color => Rgba(Mesh.Colors[A]) * Weights.X + Rgba(Mesh.Colors[B]) * Weights.Y + Rgba(Mesh.Colors[C]) * Weights.Z;

        private Vector2 Mix(Vector2[] values) => values[A] * Weights.X + values[B] * Weights.Y + values[C] * Weights.Z;
    }
}
