/*
 * Builds the metro's street models: an entrance reached from the open road, a station, the exit
 * from it and a gallery. Station and exit share BeginStation, which returns an unbaked street so
 * that the exit can still end the tunnel before Bake. Begin lays the road and the tunnel from z 0
 * for everything except the entrance, which starts in the open and switches to the tunnel at its
 * portal. AddPlatformFurniture serves all of them.
 */
using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using static Talvo.Art.Capital.CapitalStreet;

namespace Talvo.Art.Capital.Roads;

/// <summary>Roads that lead into and through the metro.</summary>
public static class Metro
{
    /// <summary>
    /// Posters hang 0.08 inside the left wall, so they don't coincide with its surface.
    /// </summary>
    private const float PosterWall = -MetroVault.HalfWidth + 0.08f;

    public static StreetModel BuildEntrance()
    {
        // Surroundings end and the metro begins at this one z, so moving it moves the portal,
        // offices and gable along.
        const float portalZ = RoadLayout.TunnelFrom;
        var portal = MetroVault.Portal;
        var street = new CapitalStreet("MetroEntrance", seed: 71);
        street.AddRoad();
        street.AddSurroundings(to: portalZ);
        street.AddMetro(from: portalZ);
        // Shifted back by its own depth, the portal ends exactly where the tunnel starts.
        street.Put(portal.Build(), 0, 0, portalZ - portal.Depth);
        street.AddOfficesAcross(portal.HalfWidth, RightWall, portalZ);
        // Stands on top of the portal and shares its front z, so both have to move together.
        street.Put(BuildGable(portal.HalfWidth), 0, portal.Top, portalZ - portal.Depth);
        street.PutTrees(ParkTree.Blossom, x: 5, at: [6, 16]);
        street.PutTrees(ParkTree.Blossom, x: -5, at: 11);
        street.PutDetails(Furniture.Signpost(CapitalAtlas.MetroSign), x: 3.3f, at: 22);
        street.PutDetails(Planting.Hedge(length: 10), x: -3.4f, at: [5, 17]);
        AddPlatformFurniture(street, at: [40, 58]);
        return street.Bake();
    }

    /// <summary>A platform with a waiting train.</summary>
    public static StreetModel BuildStation() => BeginStation("MetroStation").Bake();

    public static StreetModel BuildExit()
    {
        var street = BeginStation("MetroExit");
        street.EndTunnel();
        return street.Bake();
    }

    /// <summary>
    /// The caller has to bake the street. The fixed seed gives station and exit the same starting
    /// point.
    /// </summary>
    private static CapitalStreet BeginStation(string name)
    {
        var street = Begin(name, seed: 73);
        street.Put(ParkedVehicles.Train(carriages: 4), MetroVault.TrackCenter, y: 0, z: 12);
        AddPlatformFurniture(street, at: [8, 26, 44, 61]);
        street.PutDetails(Furniture.Signpost(CapitalAtlas.MetroSign), x: -3.4f, at: [17, 52]);
        return street;
    }

    /// <summary>An empty platform with banners hanging from the vault.</summary>
    public static StreetModel BuildGallery()
    {
        const float bannerX = 2.7f;
        const float bannerTop = 6;
        var street = Begin("MetroGallery", seed: 79);
        AddPlatformFurniture(street, at: [12, 35, 58]);
        street.PutDetails(Planting.Topiary(), x: -3.2f, at: [6, 18, 29, 41, 52, 64]);
        foreach (var (i, z) in ((float[])[10, 27, 44, 61]).Index())
        {
            // The left banner is one index ahead of the right one, so facing banners differ: 0 and
            // 1 at z 10, 3 and 4 at z 61.
            street.Put(Flags.WallBanner(i), bannerX, bannerTop, z);
            // Mirrored comes first in the product, so the banner is flipped about its own origin
            // and then moved to -2.7. In the reverse order the position would be flipped too.
            street.Put(Flags.WallBanner(i + 1), Pose.Mirrored * Pose.At(-bannerX, bannerTop, z));
        }
        return street.Bake();
    }

    /// <summary>A brick gable in a stone frame, with the metro's sign.</summary>
    private static MeshBuilder BuildGable(float halfWidth)
    {
        const float shoulder = 1.5f;
        const float apex = 4.8f;
        const float frame = 0.5f;
        const float signSize = 2.8f;
        var gable = new MeshBuilder();
        gable.AddExtrusion(Outline(inset: 0), near: 0, far: 1, CapitalColors.Stone, CapitalColors.Slate);
        // The inset brick face stands 0.1 in front of the stone, which stays visible around it as
        // the frame. The sign lies further forward at -0.25.
        gable.AddExtrusion(Outline(frame), near: -0.1f, far: 0, CapitalColors.Brick, CapitalColors.Brick);
        gable.AddSign(new(-signSize / 2, frame), new(signSize / 2, frame + signSize), z: -0.25f, CapitalAtlas.MetroSign);
        return gable;

        // Gives the five corners from the lower left through the apex. The inset counts fully at
        // the sides and apex but half at base and shoulders: 0.5 moves the base to 0.25, the
        // shoulders to 1.25 and the apex to 4.3.
        Vector2[] Outline(float inset) =>
            [
                new(inset - halfWidth, inset / 2),
                new(halfWidth - inset, inset / 2),
                new(halfWidth - inset, shoulder - inset / 2),
                new(0, apex - inset),
                new(inset - halfWidth, shoulder - inset / 2),
            ];
    }

    private static CapitalStreet Begin(string name, int seed)
    {
        var street = new CapitalStreet(name, seed);
        street.AddRoad();
        street.AddMetro(from: 0);
        return street;
    }

    /// <summary>Adds a bench and three lit posters at each position.</summary>
    private static void AddPlatformFurniture(CapitalStreet street, params ReadOnlySpan<float> at)
    {
        const float posterWidth = 1.3f;
        const float posterSpacing = 1.8f;
        var posters = new MeshBuilder();
        // Builds one group at x 0 that is reused at each position. The posters span 0 to 1.3, 1.8
        // to 3.1 and 3.6 to 4.9, leaving gaps of 0.5.
        for (var i = 0; i < CapitalAtlas.BannerCount; i++)
            posters.AddSide(
                i * posterSpacing,
                i * posterSpacing + posterWidth,
                bottom: 0.4f,
                top: 2.3f,
                x: 0,
                Color.White.Emissive(0.6f),
                CapitalAtlas.Banner(i)
            );
        street.PutDetails(posters, PosterWall, at);
        street.PutDetails(Furniture.Bench(), x: -3.8f, at);
    }
}
