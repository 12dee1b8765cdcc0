/*
 * Builds the streets that lead into a pyramid, through its galleries and out again. The entrance
 * is an open road up to Front, where a façade hides the change to the gallery. The inner streets
 * come from BeginTunnel, which differs only in the name and the exhibit it is given and returns
 * the street unbaked, so that the exit can still end the tunnel. Symmetrical parts are modelled on
 * the left and added a second time mirrored.
 */
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using static Talvo.Art.Jungle.JungleStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Jungle.Roads;

/// <summary>Roads that lead into and through a pyramid.</summary>
public static class Tomb
{
    private const float Front = RoadLayout.TunnelFrom;

    /// <summary>The entrance, below a great mask.</summary>
    public static StreetModel BuildEntrance()
    {
        var street = new JungleStreet("TombEntrance", seed: 73);
        street.AddRoad();
        street.AddLeftSide(0, Front);
        street.AddRightSide(0, Front);
        street.AddGallery(Front, End);
        street.Put(BuildFacade(), 0, 0, Front);
        // The lip is at 6.2 above the road, and the height adds the distance down to the stream,
        // so the sheet ends at the water.
        street.AddWaterfall(lip: new(7.6f, 6.2f, Front), width: 2.6f, height: 6.2f - WaterLevel);
        street.PutPalms(x: -5.6f, TerraceHeight, 8, 19);
        street.PutPalms(x: FarBank, foot: 0, 14);
        street.PutBraziers(x: -2.95f, 12, 22);
        street.PutBraziers(x: 2.95f, 12, 22);
        return street.Bake();
    }

    public static StreetModel BuildGallery() => BeginTunnel("Gallery", BuildUrns()).Bake();

    public static StreetModel BuildTreasury() => BeginTunnel("Treasury", BuildTreasure()).Bake();

    public static StreetModel BuildExit()
    {
        // EndTunnel has to come before Bake, which is why the shared part leaves the baking to its
        // callers.
        var street = BeginTunnel("TombExit", BuildUrns());
        street.EndTunnel();
        return street.Bake();
    }

    /// <summary>A gallery with an exhibit on both sides between the ribs.</summary>
    private static JungleStreet BeginTunnel(string name, MeshBuilder exhibit)
    {
        var street = new JungleStreet(name, seed: 79);
        street.AddRoad();
        street.AddGallery(0, End);
        var exhibits = new MeshBuilder();
        // Starts in the second bay and moves on by one bay at a time, so an exhibit has the same
        // place between the ribs in each.
        for (var z = Gallery.BayLength + 2; z < End; z += Gallery.BayLength)
            exhibits.Add(exhibit, Pose.At(-Gallery.HalfWidth + 0.45f, 0, z, yaw: -25));
        // The light is added before the mesh is placed, so the mirrored copy on the right has it
        // too.
        Gallery.AddTorchlight(exhibits);
        street.PutDetail(exhibits, Matrix4x4.Identity);
        street.PutDetail(exhibits, Pose.Mirrored);
        return street;
    }

    private static MeshBuilder BuildFacade()
    {
        const float halfWidth = 17;
        const float height = Gallery.Height + 0.8f;
        const float band = 1.6f;
        const float doorway = -Gallery.HalfWidth - 0.9f;
        // The masonry starts 1 below the road and is 1 higher in return, so it ends at height -
        // band, exactly where the frieze begins.
        var half = new MeshBuilder()
            .Add(Walls.BuildFront(-halfWidth, doorway, height - band + 1, JungleAtlas.Masonry), Pose.At(0, -1, 0))
            .Add(Walls.BuildFront(-halfWidth, doorway, band, JungleAtlas.Frieze), Pose.At(0, height - band, 0))
            .Add(Gallery.BuildHalfArch(doorway, height))
            .Add(Monuments.BuildFireBowl(), Pose.At(doorway, height + 0.3f, -0.2f, scale: 2.2f));
        // The ledge reaches to x = 0, where it meets its mirror image.
        half.AddMossyLedge(new(-halfWidth, height, -0.6f), new(0, height + 0.3f, 4));
        var pyramid = new Pyramid(HalfWidth: 13, Tiers: 5, TierHeight: 2.4f);
        // The head and the pyramid stand in the middle, so they are added once, outside the
        // mirrored half. The pyramid is moved back by its half width + 4, which puts its front at
        // the rear edge of the ledge.
        return new MeshBuilder()
            .Add(half)
            .Add(half, Pose.Mirrored)
            .Add(Monuments.BuildHead(), Pose.At(0, height - 1, 0.9f, scale: 2))
            .Add(pyramid.Build(), Pose.At(0, height, pyramid.HalfWidth + 4));
    }

    private static MeshBuilder BuildUrns()
    {
        var urn = new MeshBuilder();
        urn.AddLathe([new(0.18f, 0), new(0.36f, 0.5f), new(0.3f, 0.78f), new(0.16f, 0.92f)], segments: 7, JungleColors.Terracotta);
        // The lid starts at the last point of the body, so no gap opens between them.
        urn.AddLathe([new(0.16f, 0.92f), new(0.25f, 1.08f), new(0, 1.04f)], segments: 7, JungleColors.Jade, isFaceted: true);
        return new MeshBuilder().Add(urn).Add(urn, Pose.At(0, 0, -0.7f, scale: 0.65f));
    }

    /// <summary>A mask on a pedestal, behind a stack of gold bars.</summary>
    private static MeshBuilder BuildTreasure()
    {
        var treasure = Monuments.BuildPillar(width: 0.5f, height: 1).Add(Monuments.BuildMask(width: 0.8f, height: 0.9f), Pose.At(0, 1, 0));
        const int layers = 3;
        var bar = new MeshBuilder();
        bar.AddBox(new(-0.11f, 0, -0.25f), new(0.11f, 0.15f, 0.25f), StreetColors.Gold.Emissive(0.55f));
        // Stacks 3, 2 and 1 bars. Half a step per layer centres each row: x = -0.28, 0 and 0.28,
        // then -0.14 and 0.14, then 0. The 1 that is subtracted fits three layers and must change
        // along with their number.
        for (var layer = 0; layer < layers; layer++)
        for (var i = 0; i < layers - layer; i++)
            treasure.Add(bar, Pose.At((i - 1 + layer / 2f) * 0.28f, layer * 0.16f, -0.8f + layer * 0.05f));
        return treasure;
    }
}
