/*
 * Bakes the light of a small test street with one panel among the leaves and one in the scenery.
 * Both must block the sun, but only the scenery may darken the sky. The lightmap gives the sun in
 * X and the sky in Y.
 */
using Stage;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Vistas;

namespace Talvo.Art.Tests;

public class StreetBakerTests
{
    /// <summary>A leaf and a board lie 0.3 m above the ground, 20 m apart.</summary>
    [Theory]
    [InlineData("below the leaf", 20, 0, 0.95, 1)]
    [InlineData("below the board", 40, 0, 0, 0.2)]
    [InlineData("in the open", 60, 1, 0.95, 1)]
    public void Leaves_cast_a_shadow_without_hiding_the_sky(string place, float z, float sun, float minSky, float maxSky)
    {
        var draft = new StreetDraft("Test");
        draft.AddGround(new(-2, 0), new(2, 0), UvArea.Plain, Color.White);
        AddCover(draft.DetailLeaves, z: 20);
        AddCover(draft.Scenery, z: 40);

        var lightmap = new TextureSampler(StreetBaker.Bake(draft, new MeshBuilder()).Lightmap);

        // The ground runs from -2 to 2 m, so 0.5 is its middle, straight below the panels.
        var light = lightmap.At(new(0.5f, z / StreetDraft.Length));
        Assert.True(light.X == sun && light.Y >= minSky && light.Y <= maxSky, $"{place}: {light}");
    }

    /// <summary>
    /// Both covers have the same size and height, so only the mesh they are added to can make their
    /// shadows differ.
    /// </summary>
    private static void AddCover(MeshBuilder mesh, float z) =>
        mesh.AddPanel(new(-1, 0.3f, z - 1), new(1, 0.3f, z - 1), new(1, 0.3f, z + 1), new(-1, 0.3f, z + 1), Color.White);
}
