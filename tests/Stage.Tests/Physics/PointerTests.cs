/*
 * Checks which 2D areas lie under a pointer and in what order they are reported. The constructor
 * sets up an orthographic camera far back on the z axis, Area creates the colliders, and Find
 * projects a world position to a pixel, runs the query there and joins the names of the hits.
 */
using System.Numerics;

namespace Stage.Tests.Physics;

using Physics = Stage.Physics;

public sealed class PointerTests : StageTest
{
    private readonly Camera _camera;

    public PointerTests()
    {
        _camera = new SceneObject("camera").Add<Camera>();
        _camera.Transform.Position = new(0, 0, -5000);
        _camera.IsOrthographic = true;
        _camera.OrthographicSize = 100;
    }

    [Fact]
    public void The_nearest_area_comes_first_and_at_one_depth_the_later_one_in_the_tree()
    {
        var view = Area("view", default);
        var button = Area("button", default, view.Transform);
        Area("popup", new(0, 0, -30));
        // Index 0 puts "eater" first in the tree, so it comes last among the areas at the same
        // depth.
        Area("eater", default).Transform.SiblingIndex = 0;
        Area("hidden", default).SceneObject.IsActive = false;
        Area("road", default).SceneObject.Layer = 9;
        // The mask 1 holds layer 0 alone, which leaves out "road" on layer 9. "popup" leads
        // because z -30 is nearer to the camera.
        Assert.Equal("popup button view eater", Find(default, 1));

        button.Transform.SetParent(null);
        button.Transform.SiblingIndex = 0;
        Assert.Equal("popup view eater button", Find(default, 1));
    }

    [Theory]
    [InlineData(10, 0, true)]
    [InlineData(10, 19, true)]
    [InlineData(10, 21, false)]
    [InlineData(16, 0, false)]
    public void An_area_follows_the_pose_of_its_transform(float x, float y, bool isUnder)
    {
        var area = Area("area", new(10, 0, 0));
        area.Transform.LocalEulerAngles = new(0, 0, 90);
        area.Transform.LocalScale = new(2, 1, 1);
        area.Size = new(10, 10);
        // Scaled, the area spans 0 to 20 along its x axis and -5 to 5 along y. Turned by 90
        // degrees and moved, it covers x 5 to 15 and y 0 to 20 in the world.
        area.Offset = new(5, 0);
        Assert.Equal(isUnder ? "area" : "", Find(new(x, y, 0)));
    }

    private static BoxCollider2D Area(string name, Vector3 position, Transform? parent = null)
    {
        var area = new SceneObject(name, parent).Add<BoxCollider2D>();
        area.Transform.LocalPosition = position;
        return area;
    }

    private string Find(Vector3 position, int layers = ~0)
    {
        var found = new List<BoxCollider2D>();
        var pixel = _camera.WorldToScreen(position);
        Physics.FindUnder(_camera, new(pixel.X, pixel.Y), found, layers);
        return string.Join(" ", found.Select(area => area.Name));
    }
}
