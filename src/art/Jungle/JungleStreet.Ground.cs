using Talvo.Art.Jungle.Props;
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Jungle;

public sealed partial class JungleStreet
{
    private const float GroundBrightness = 0.9f;
    private const float CopingTop = TerraceHeight + 0.08f;
    private const float BedLevel = WaterLevel - 0.4f;

    private static readonly Color StreamBed = Color.Hex("1F8C8C");

    /// <summary>Adds grass in strips as wide as a verge, so that the texture keeps its scale.</summary>
    public void AddLawn(float left, float right, float from, float to)
    {
        const float width = 2.5f;
        foreach (var (x0, x1) in AxisAlignedShapes.Sections(left, right, width))
            AddGround(x0, 0, x1, 0, JungleGround.Grass, GroundBrightness, from, to);
    }

    public void AddLawn(Func<float, float> leftAt, Func<float, float> rightAt, float from, float to) =>
        AddGround(leftAt, rightAt, JungleGround.Grass, GroundBrightness, from, to);

    public void AddFlagstones(float left, float right, float from, float to) =>
        AddGround(left, 0, right, 0, JungleGround.Flagstones, GroundBrightness, from, to);

    /// <summary>Adds the whole road, with planks and rope rails in place of the paving between two distances.</summary>
    /// <param name="postFoot">The height down to which the rails' posts reach.</param>
    public void AddRoadWithBridge(StreetCourse course, float from, float to, float postFoot)
    {
        AddRoad(0, from);
        AddGround(-RoadEdge, 0, RoadEdge, 0, JungleGround.Deck, GroundBrightness, from, to);
        AddRoad(to);
        RaiseGround(-RoadEdge, RoadEdge, course);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            PutDetail(Woodwork.BuildRopeRail(course, from, to, postFoot), Pose.At(side * (RoadEdge + 0.08f), 0, 0));
    }

    /// <summary>Adds the terrace with its plants and forest. A terrace that starts within the road gets a front wall.</summary>
    public void AddTerrace(float from, float to)
    {
        Put(BuildTerraceWall(from, to));
        AddGroundCover(TerraceWall - UnderWall, TerraceWall, height: -0.05f, from, to);
        if (from > 0)
            Put(Walls.BuildFront(LeftForest - ForestDepth, TerraceWall, CopingTop, JungleAtlas.Frieze), 0, 0, from);
        AddGroundCover(LeftForest - ForestDepth, TerraceWall - 0.4f, TerraceHeight, from, to);
        AddForest(LeftForest, TerraceHeight, from, to);
        AddBushes(x: TerraceWall - 1.2f, TerraceHeight, from, to, spacing: 7);
    }

    /// <summary>Adds a level clearing in place of the left verge and the terrace.</summary>
    public void AddClearing(float from, float to)
    {
        const float lawnEdge = TerraceWall - 3;
        AddLawn(lawnEdge, -RoadEdge, from, to);
        AddGroundCover(LeftForest - ForestDepth, lawnEdge, height: 0, from, to);
        AddForest(LeftForest, foot: 0, from, to);
    }

    /// <summary>Adds the stream with its rocks, the far bank and the forest on it.</summary>
    public void AddStream(float from, float to, float farBank = FarBank)
    {
        var forest = farBank + RightForest - FarBank;
        AddPool(NearBank, farBank + 1.5f, WaterLevel, from, to);
        Put(Walls.BuildStrip(new(NearBank + 0.6f, BedLevel), new(NearBank, 0), from, to, Walls.Courses(1), JungleColors.Stone));
        AddUndergrowth(new(forest + ForestDepth, 1), new(farBank, BedLevel), from, to);
        AddForest(forest, foot: 0, from, to);
        foreach (var z in Spread(from + 2, to - 2, spacing: 14))
            PutDetail(Boulder.Build(new(0.7f, 0.5f, 0.9f), Random), Pose.At(Random.Between(NearBank + 1.4f, FarBank - 1), WaterLevel, z));
    }

    /// <summary>Adds water and the bed below it.</summary>
    public void AddPool(float left, float right, float level, float from, float to)
    {
        var bed = level + BedLevel - WaterLevel;
        Draft.AddWater(left, right, level, from, to);
        PutFoliage(Walls.BuildStrip(new(right, bed), new(left, bed), from, to, UvArea.Plain, StreamBed), Matrix4x4.Identity);
    }

    /// <summary>Adds the wall that faces the runner where water ends.</summary>
    public void AddEmbankment(float left, float right, float z) =>
        Put(Walls.BuildFront(left, right, -BedLevel, Walls.Courses(1)), 0, BedLevel, z);

    /// <summary>Adds water that flows over a lip and falls towards the runner.</summary>
    public void AddWaterfall(Vector3 lip, float width, float height)
    {
        var side = new Vector3(width / 2, 0, 0);
        var behind = new Vector3(0, -0.05f, 0.05f);
        var foot = lip - new Vector3(0, height, height * 0.12f);
        var brink = foot + new Vector3(0, height - 0.4f, 0.3f);
        var fall = new MeshBuilder();
        AddSheet(fall, foot + behind, brink + behind, Color.White.Emissive(0.35f), JungleAtlas.Waterfall);
        AddSheet(fall, brink + behind, lip + behind, StreamBed, UvArea.Plain);
        // The water material on a slope makes it flow.
        AddSheet(Draft.Water, foot, brink, Color.White, UvArea.Plain);
        AddSheet(Draft.Water, brink, lip, Color.White, UvArea.Plain);
        for (var x = -width / 2; x <= width / 2; x += width / 8)
        {
            var place = foot + new Vector3(x, 0, -Random.Between(0.1f, 0.2f) * width);
            fall.Add(BuildFoam(Random.Between(0.08f, 0.14f) * width), Matrix4x4.CreateTranslation(place));
        }
        PutFoliage(fall, Matrix4x4.Identity);

        void AddSheet(MeshBuilder water, Vector3 bottom, Vector3 top, Color color, UvArea area)
        {
            var sheet = new MeshBuilder();
            sheet.AddPanel(bottom - side, bottom + side, top + side, top - side, color, area, rows: 1 + (int)(top.Y - bottom.Y));
            // Uneven edges.
            sheet.Displace(position => new(0.15f * MathF.Sin(1.6f * position.Y + position.X), 0, 0));
            water.Add(sheet);
        }
    }

    /// <summary>A mound of foam that floats on the origin.</summary>
    private static MeshBuilder BuildFoam(float radius)
    {
        const int segments = 6;
        var (edge, crest) = (new Vector2(radius, 0.25f * radius), new Vector2(0.7f * radius, 0.75f * radius));
        var foam = new MeshBuilder();
        foam.AddLathe([new(1.2f * radius, -0.1f), edge], segments, Color.Hex("9FE8E6").Emissive(0.3f));
        foam.AddLathe([edge, crest, new(0, 0.95f * radius)], segments, Color.Hex("F4FFFF").Emissive(0.2f));
        return foam.Sway(_ => new(0.1f, 0, 0));
    }

    /// <summary>Adds low foliage as the floor of ground that is too far from the road for the lightmap.</summary>
    public void AddGroundCover(float left, float right, float height, float from, float to) =>
        AddUndergrowth(new(right, height), new(left, height), from, to);

    private void AddUndergrowth(Vector2 right, Vector2 left, float from, float to) =>
        PutFoliage(Walls.BuildStrip(right, left, from, to, JungleAtlas.Foliage, JungleColors.Undergrowth), Matrix4x4.Identity);

    private static MeshBuilder BuildTerraceWall(float from, float to)
    {
        const float copingFoot = TerraceHeight - 0.12f;
        return Walls
            .BuildStrip(new(TerraceWall, 0), new(TerraceWall, copingFoot), from, to, JungleAtlas.Frieze, Color.White, tileLength: 7)
            .Add(
                Walls.BuildStrip(
                    new(TerraceWall, copingFoot),
                    new(TerraceWall, CopingTop),
                    from,
                    to,
                    Walls.Courses(0.5f),
                    Color.White,
                    tileLength: 7
                )
            )
            .Add(
                Walls.BuildStrip(
                    new(TerraceWall, CopingTop),
                    new(TerraceWall - 0.55f, CopingTop),
                    from,
                    to,
                    Walls.Courses(0.5f),
                    Color.White.Times(0.9f),
                    tileLength: 7
                )
            );
    }
}
