using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Streets;

/// <content>The water-filled holes of <see cref="GapLayout"/>.</content>
public abstract partial class StreetBuilder
{
    private const float HoleDepth = 1.4f;

    /// <summary>Adds the road up to, between and after the holes.</summary>
    public void AddRoadAroundHoles()
    {
        var from = 0f;
        foreach (var hole in GapLayout.Holes)
        {
            AddRoad(from, hole);
            from = hole + GapLayout.HoleLength;
        }
        AddRoad(from);
    }

    /// <summary>Adds the walls, the water and the broken edges of a hole in the road.</summary>
    /// <param name="masonry">Texture area of the walls, which covers the width of the road.</param>
    /// <param name="paving">Colour of the sides of the paving stones at the edge.</param>
    public void AddHole(float from, UvArea masonry, Color wall, Color paving)
    {
        var to = from + GapLayout.HoleLength;
        AddHoleWalls(from, to, masonry, wall);
        AddHoleWater(from, to);
        AddNearEdge(from, wall);
        AddFarEdge(to, paving);
    }

    /// <summary>Adds a row of cones beside the road, from before the hole to its far end.</summary>
    public void AddConesAtHole(float from, float x, float ground = 0)
    {
        foreach (var z in (ReadOnlySpan<float>)[-8, -4, 0, GapLayout.HoleLength])
            PutDetail(TrafficCone.Build(), Pose.At(x, ground, from + z));
    }

    /// <summary>Adds the floor and the three walls that face the camera. Their colour darkens with depth.</summary>
    private void AddHoleWalls(float from, float to, UvArea masonry, Color color)
    {
        Vector3[] corners = [new(-RoadEdge, 0, from), new(-RoadEdge, 0, to), new(RoadEdge, 0, to), new(RoadEdge, 0, from)];
        var down = new Vector3(0, -HoleDepth, 0);
        var hole = new MeshBuilder();
        for (var i = 0; i < corners.Length - 1; i++)
            hole.AddPanel(corners[i] + down, corners[i + 1] + down, corners[i + 1], corners[i], color, masonry, rows: 3);
        hole.AddPanel(corners[0] + down, corners[3] + down, corners[2] + down, corners[1] + down, color);
        for (var i = 0; i < hole.Vertices.Count; i++)
            hole.Vertices[i] = hole.Vertices[i] with { Color = color.Darker(0.5f - 0.4f * hole.Vertices[i].Position.Y / HoleDepth) };
        Put(hole);
    }

    /// <summary>Adds water with short waves. The near wall shades the water next to it.</summary>
    private void AddHoleWater(float from, float to)
    {
        const float waveLength = 0.45f;
        const float shadeLength = 1.8f;
        const float deepestShade = 0.7f;
        var water = new MeshBuilder();
        water.AddPanel(
            new(-RoadEdge, GapLayout.WaterLevel, from),
            new(RoadEdge, GapLayout.WaterLevel, from),
            new(RoadEdge, GapLayout.WaterLevel, to),
            new(-RoadEdge, GapLayout.WaterLevel, to),
            Color.White,
            UvArea.Plain,
            rows: 5
        );
        for (var i = 0; i < water.Vertices.Count; i++)
        {
            var shade = MathF.Max(0, 1 - (water.Vertices[i].Position.Z - from) / shadeLength);
            water.Vertices[i] = water.Vertices[i] with { Color = Color.White.Darker(deepestShade * shade) with { A = waveLength } };
        }
        Draft.Water.Add(water);
    }

    /// <summary>Adds two rows of loose stones in dark earth, so that the runner sees the hole from far away.</summary>
    private void AddNearEdge(float edge, Color earth)
    {
        const float crack = 0.04f;
        var depth = 0.7f;
        foreach (var stones in SplitEdge().Chunk(2))
        {
            var (left, right, far) = (stones[0].Left, stones[^1].Right, edge + stones[0].Overhang);
            var (near, nextDepth) = (edge - depth, _wear.Between(0.5f, 1.1f));
            var slant = depth - nextDepth;
            var middle = float.Lerp(near, far, _wear.Between(0.4f, 0.65f));
            AddPiece(left, right, near, far, height: 0.01f, earth.Darker(0.85f));
            AddPiece(left + crack, right - crack, near + 2 * crack, middle - crack, height: 0.02f, earth.Darker(0.4f));
            AddPiece(left + crack, right - crack, middle + crack, far - crack, height: 0.02f, earth.Darker(0.6f));
            depth = nextDepth;

            // The slant of the near edge decreases towards the hole.
            void AddPiece(float x0, float x1, float from, float to, float height, Color color)
            {
                var first = Draft.Ground.Vertices.Count;
                foreach (var (x, z) in ((float, float)[])[(x0, from), (x1, from), (x1, to), (x0, to)])
                {
                    var place = z + slant * (x - left) / (right - left) * (far - z) / (far - near);
                    Draft.Ground.AddVertex(
                        new(x, height, place),
                        Vector3.UnitY,
                        color,
                        new(RoadBetween(x, x).Left, place / GroundTexture.RepeatLength)
                    );
                }
                Draft.Ground.AddQuad(first, first + 1, first + 2, first + 3);
            }
        }
    }

    private void AddFarEdge(float edge, Color paving)
    {
        const float thickness = 0.14f;
        foreach (var (left, right, overhang) in SplitEdge())
        {
            AddGround(left, 0, right, 0, RoadBetween(left, right), RoadBrightness, edge - overhang, edge);
            Draft.Scenery.AddBox(new(left, -thickness, edge - overhang), new(right, 0, edge), paving, hasTop: false);
        }
    }

    /// <summary>Splits the width of the road into paving stones that overhang a hole by a random length.</summary>
    private IEnumerable<(float Left, float Right, float Overhang)> SplitEdge()
    {
        const float narrowest = 0.25f;
        for (float left = -RoadEdge, right; left < RoadEdge; left = right)
        {
            right = left + Random.Between(narrowest, 0.6f);
            if (right > RoadEdge - narrowest)
                right = RoadEdge;
            yield return (left, right, Random.Between(0.04f, 0.4f));
        }
    }

    private static UvArea RoadBetween(float left, float right) =>
        GroundTexture.Road.Part(left / RoadEdge / 2 + 0.5f, 0, right / RoadEdge / 2 + 0.5f, 1);
}
