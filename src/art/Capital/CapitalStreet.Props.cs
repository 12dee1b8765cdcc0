using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Capital;

/// <content>Trees, water and props.</content>
public sealed partial class CapitalStreet
{
    public const float RiverLevel = -1.1f;

    private const float RiverBed = -1.4f;

    public void PutTrees(ParkTree tree, float x, params ReadOnlySpan<float> at)
    {
        foreach (var z in at)
            PutTree(tree, new(x + Random.Between(-0.15f, 0.15f), 0, z), scale: Random.Between(0.95f, 1.12f), isNear: true);
    }

    /// <summary>
    /// Adds large low-detail trees, alternately in blossom and green. They stand in the near part of their sections, so that the shadow of the
    /// last one, which falls ahead, does not end at a seam.
    /// </summary>
    public void AddTreeLine(float x, float from, float to)
    {
        const float spacing = 10;
        foreach (var (i, (near, far)) in AxisAlignedShapes.Sections(from, to, spacing).Index())
            PutFarTree(i % 3 == 1 ? ParkTree.Green : ParkTree.Blossom, x + Random.Between(-1, 1), float.Lerp(near, far, 0.25f));
    }

    public void PutFarTree(ParkTree tree, float x, float z) =>
        PutTree(tree, new(x, 0, z), scale: Random.Between(1.45f, 1.8f), isNear: false);

    /// <summary>Adds copies of a small model that face the road.</summary>
    public void PutDetails(MeshBuilder model, float x, params ReadOnlySpan<float> at)
    {
        foreach (var z in at)
            PutDetail(model, Facing(x, z, HeightAt(x, z)));
    }

    /// <summary>Adds lamps at the edge of the road, with their banners on the outer side.</summary>
    public void AddLamps(float x, int banner, params ReadOnlySpan<float> at)
    {
        foreach (var z in at)
            PutDetail(Flags.BannerLamp(banner), FacingOutwards(x, z, HeightAt(x, z)));
    }

    public void PutFountain(float radius, float x, float z)
    {
        var (basin, jets) = Monuments.Fountain(radius);
        Put(basin, x, 0, z);
        PutDetail(jets, Pose.At(x, 0, z));
    }

    public void AddBunting(float z, float halfSpan = 3.5f) => Put(Flags.Bunting(halfSpan), 0, 0, z);

    /// <summary>Adds a building with a portico in the left row.</summary>
    public void AddTemple(float from, float length)
    {
        const float height = 10.5f;
        Put(new Building(Facade: 3, length, height + 2).Build(), Facing(LeftWall, from));
        Put(new Portico(length, height, Columns: 6).Build(), Facing(LeftWall, from));
        AddGround(CapitalGround.Lawn, LeftWall, -RoadEdge, from, from + length);
    }

    /// <summary>Adds a shallow pool with a stone rim on top of the lawn.</summary>
    public void AddPool(float from, float to)
    {
        const float left = 6.9f;
        const float right = 12.2f;
        const float rimWidth = 0.4f;
        const float rimHeight = 0.3f;
        Draft.Scenery.AddFloor(left, right, from, to, y: 0.1f, CapitalColors.PoolFloor, UvArea.Plain);
        Draft.AddWater(left, right, height: 0.2f, from, to);
        foreach (var x in (ReadOnlySpan<float>)[left - rimWidth, right])
            Draft.Scenery.AddMoulding(
                [new(x + rimWidth, 0), new(x + rimWidth, rimHeight), new(x, rimHeight), new(x, 0)],
                from,
                to,
                CapitalColors.Stone
            );
        foreach (var z in (ReadOnlySpan<float>)[from - rimWidth, to])
            Draft.Scenery.AddBox(new(left - rimWidth, 0, z), new(right + rimWidth, rimHeight, z + rimWidth), CapitalColors.Stone);
    }

    /// <summary>
    /// Adds open water below street level, with embankments on the sides that the runner can see. A stone rim separates it from a lawn before
    /// it.
    /// </summary>
    public void AddRiver(float left, float right, float from, float to)
    {
        var masonry = CapitalAtlas.Masonry.Part(0, 0, 1, 0.375f);
        Draft.AddWater(left, right, RiverLevel, from, to);
        Draft.Scenery.AddPanel(
            new(left, RiverBed, from),
            new(right, RiverBed, from),
            new(right, RiverBed, to),
            new(left, RiverBed, to),
            CapitalColors.PoolFloor.Emissive(0.3f),
            UvArea.Plain,
            rows: AxisAlignedShapes.Sections(from, to).Count()
        );
        foreach (var (x0, x1) in AxisAlignedShapes.Sections(left, right))
            Draft.Scenery.AddFront(x0, x1, RiverBed, top: 0, z: to, Color.White, masonry);
        var bank = new MeshBuilder();
        foreach (var (near, far) in AxisAlignedShapes.Sections(from, to))
            bank.AddSide(near, far, RiverBed, top: 0, x: 0, Color.White, masonry);
        Put(bank, Facing(right, 0));
        if (left < -RoadEdge)
            Put(bank, Facing(left, 0));
        if (from > 0)
            Draft.Scenery.AddBox(new(left, 0, from - 0.4f), new(right, 0.3f, from), CapitalColors.Stone);
    }

    /// <summary>Adds water to the right of the road, behind a parapet, with trees and buildings on the far shore.</summary>
    public void AddLakeshore(float edge, float farShore, float from, float to)
    {
        const float walkWidth = 1;
        const float shoreWidth = 6;
        AddGround(CapitalGround.Paving, edge, edge + walkWidth, from, to);
        Put(new Parapet(StreetCourse.Straight, from, to, CapitalAtlas.Masonry).Build(outwards: 1), edge + walkWidth, 0, 0);
        AddRiver(edge + walkWidth, farShore, from, to);
        AddFarLawn(farShore, farShore + shoreWidth, from, to);
        AddTreeLine(farShore + shoreWidth / 2, from, to);
        AddOffices(farShore + shoreWidth, from, to);
        AddOfficesAcross(RightWall + RightRowDepth, farShore + shoreWidth, to);
    }

    public void PutSailBoats(params ReadOnlySpan<(float X, float Z)> at)
    {
        foreach (var (x, z) in at)
            Put(
                SailBoat.Build(Random.Pick<Color>([CapitalColors.Banner, CapitalColors.Tulips[0], CapitalColors.Tulips[1]])),
                x,
                RiverLevel,
                z,
                yaw: Random.Between(-35, 35)
            );
    }

    private float HeightAt(float x, float z) => Draft.HeightAt(new(x, z));

    private void PutTree(ParkTree tree, Vector3 position, float scale, bool isNear)
    {
        var pose = Pose.At(position.X, HeightAt(position.X, position.Z), position.Z, yaw: Random.Between(0, 360), scale: scale * tree.Size);
        PutFoliage(ParkTree.BuildTrunk(isNear), pose);
        var crown = new MeshBuilder().Add(tree.BuildCrown(isNear), pose);
        PutFoliage(crown.AddFringe(isNear ? 28 : 18, CapitalAtlas.Leaves.Part(0.2f, 0.2f, 0.3f, 0.3f)), Matrix4x4.Identity);
    }
}
