using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Jungle.Props;

/// <summary>An irregular, flat-shaded rock around the origin. Large ones form cliffs.</summary>
public static class Boulder
{
    /// <summary>Rocks of this radius show the whole texture, with its creepers; smaller ones show a part of the strata.</summary>
    private const float CliffRadius = 4;
    private const float Roughness = 0.14f;
    private const float Squareness = 0.25f;
    private const float PoleFlattening = 0.16f;

    private static readonly Vector3 BumpFrequency = new(4, 7, 5);

    public static MeshBuilder Build(Vector3 radii, Random random)
    {
        var ball = new MeshBuilder();
        ball.AddBall(Vector3.Zero, Vector3.One, Color.White, segments: 6, rings: radii.Y < 1 ? 3 : 4);
        var phase = random.Between(0, MathF.Tau);
        ball.Displace(point =>
        {
            var bump = Roughness * MathF.Sin(phase + Vector3.Dot(point, BumpFrequency));
            var shoulder = Squareness * point.Y * point.Y;
            return point with { Y = 0 } * (bump + shoulder) - Vector3.UnitY * MathF.Pow(point.Y, 5) * PoleFlattening;
        });
        var shape = new MeshBuilder().Add(ball, Pose.Turned(yaw: random.Between(0, 360)) * Matrix4x4.CreateScale(radii));
        var rock = new MeshBuilder();
        foreach (var triangle in shape.Triangles.Chunk(3))
        {
            var points = Array.ConvertAll(triangle, index => shape.Vertices[index].Position);
            var normal = Vector3.Cross(points[2] - points[0], points[1] - points[0]);
            var corners = Array.ConvertAll(points, point => rock.AddVertex(point, normal, Color.White));
            rock.AddTriangle(corners[0], corners[1], corners[2]);
        }
        var share = MathF.Min(1, 0.1f + MathF.Max(radii.X, radii.Y) / CliffRadius);
        return rock.ProjectTextureFromAllSides(JungleAtlas.Rock.Part(0, 0, share, share));
    }
}
