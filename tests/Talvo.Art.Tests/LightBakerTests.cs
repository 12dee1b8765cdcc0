using System.Numerics;
using Talvo.Art.Baking;
using Talvo.Art.Modelling;

namespace Talvo.Art.Tests;

public class LightBakerTests
{
    /// <summary>The roof is 6 by 6 m and 2 m high. Its shadow is offset 1 m ahead and to the left.</summary>
    [Theory]
    [InlineData("in the open", 20, 0, 1, 1, 1)]
    [InlineData("under the middle", 0, 0, 0, 0.5, 0.7)]
    [InlineData("outside, in its shadow", -3.5, 2.5, 0, 0.8, 0.99)]
    [InlineData("below its sunny edge", 2.5, -2.5, 1, 0.6, 0.9)]
    public void A_roof_occludes_sun_and_sky(string place, float x, float z, float sun, float minSky, float maxSky)
    {
        var roof = new MeshBuilder();
        roof.AddPanel(new(-3, 2, -3), new(3, 2, -3), new(3, 2, 3), new(-3, 2, 3), new(1, 1, 1));
        var baker = new LightBaker(new TriangleBvh(roof));

        var light = baker.LightAt(new(x, 0, z), Vector3.UnitY);

        Assert.True(light.X == sun && light.Y >= minSky && light.Y <= maxSky, $"{place}: {light}");
    }
}
