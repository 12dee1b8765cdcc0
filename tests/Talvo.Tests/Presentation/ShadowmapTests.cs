/*
 * Checks which shadow map a renderer gets from the tile it stands on, and with which placement.
 * ShadowmapTile holds a texture for a square of ground, ShadowmapSetter lists the renderers to
 * shade, and ShadowmapManager joins the two while frames run. Results are read from the renderer's
 * overrides: _EnvTex for the texture and _ShadowSetterVars or _HomogenEnvUV for the placement. The
 * manager is a shared instance, so the constructor sets it up after the quality service and
 * Dispose cleans it up before flushing.
 */
using System.Numerics;
using Korvat.Core;
using Talvo.Rendering;

namespace Talvo.Tests.Presentation;

public sealed class ShadowmapTests : StageTest
{
    private readonly QualityManager _quality;
    private readonly ShadowmapManager _manager;

    public ShadowmapTests()
    {
        _quality = ServiceLocator.Bind<QualityManager>(quality => quality.SetPreferredFarClipPlane(70));
        ShadowmapManager.Init();
        _manager = ShadowmapManager.Instance!;
        _manager.SetDefaultShadowmapColor(new(1, 1, 0));
    }

    public override void Dispose()
    {
        ShadowmapManager.Cleanup();
        ServiceLocator.Flush();
        base.Dispose();
    }

    /// <summary>
    /// The tile's corner is at height 5, and it reaches from 2 below to 15 above, so 3 and 20 are
    /// inside while 2.9 and 21 are not. The ground edges at 0 and 30 are inside too.
    /// </summary>
    [Theory]
    [InlineData(15, 3, 15, true)]
    [InlineData(0, 20, 30, true)]
    [InlineData(15, 21, 15, false)]
    [InlineData(15, 2.9f, 15, false)]
    [InlineData(-0.1f, 5, 15, false)]
    public void A_tile_reaches_from_its_depth_to_its_height(float x, float y, float z, bool isInside) =>
        Assert.Equal(isInside, AddTile(new(0, 5, 0)).IsPositionInBounds(new(x, y, z)));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_dynamic_setter_follows_its_object_to_the_next_tile(bool isDynamic)
    {
        var (first, second) = (AddTile(default), AddTile(new(0, 0, 30)));
        // At z = 30 the object stands on the edge shared by both tiles, and the first one gets it.
        var renderer = AddObject(new(10, 0, 30), setter => setter.doUpdateEveryFrame = isDynamic);
        Run();
        Assert.Same(first.texture, ShadowmapOf(renderer));

        renderer.Transform.Position = new(10, 0, 34);
        Run(6);
        Assert.Same((isDynamic ? second : first).texture, ShadowmapOf(renderer));
        // The first two numbers are the position measured from the tile's corner. At z = 34 that
        // is 34 - 30 = 4 on the second tile, while a static setter keeps its old 30.
        Assert.Equal(new(10, isDynamic ? 4 : 30, 0, 0), renderer.Overrides.GetVector("_ShadowSetterVars"));
    }

    /// <summary>
    /// The runner is at z = 100 and the far plane is 70, so the range is 98 to 170 with both ends
    /// included.
    /// </summary>
    [Theory]
    [InlineData(-2, true)]
    [InlineData(-2.1f, false)]
    [InlineData(70, true)]
    [InlineData(70.1f, false)]
    public void Dynamic_setters_are_updated_from_just_behind_the_runner_to_the_far_plane(float ahead, bool isVisible)
    {
        _manager.characterTransfrom = new(new(0, 0, 100), Quaternion.Identity);
        Assert.Equal(isVisible, _manager.IsVisibleObject(new(0, 0, 100 + ahead)));
    }

    [Fact]
    public void A_pooled_object_on_a_pooled_tile_is_assigned_where_both_were_moved_to()
    {
        var tile = AddTile(default);
        var renderer = AddObject(new(1, 0, 1), setter => setter.doUpdateEveryVertex = false);
        Run();
        // Both are switched on before they are moved, as happens with pooled objects. A setter
        // that picked its tile on activation would use the old positions.
        foreach (var (pooled, z) in new[] { (renderer.SceneObject, 515f), (tile.SceneObject, 500f) })
        {
            pooled.IsActive = false;
            pooled.IsActive = true;
            pooled.Transform.Position += new Vector3(0, 0, z - pooled.Transform.Position.Z);
        }
        tile.textureScale = new(3, 1);
        Run();

        // The object is now at (1, 15) on a tile 30 wide and long, so with the texture scale it is
        // 1 / 30 * 3 = 0.1 and 15 / 30 * 1 = 0.5.
        Assert.Equal(new(0.1f, 0.5f, 0, 0), renderer.Overrides.GetVector("_HomogenEnvUV"));
    }

    [Fact]
    public void A_mirrored_object_on_a_turned_tile_is_placed_in_the_axes_of_the_tile()
    {
        AddTile(default).Transform.EulerAngles = new(0, 90, 0);
        var renderer = AddObject(new(4, 0, -10));
        (renderer.Transform.EulerAngles, renderer.Transform.LocalScale) = (new(0, 30, 0), new(-1, 1, 1));
        Run();

        var placement = renderer.Overrides.GetVector("_ShadowSetterVars");
        // On a tile turned by 90 degrees its X axis runs along world -Z and its Z axis along world
        // X, so (4, -10) becomes (10, 4). The angle is 90 - 30 = 60 degrees, or pi / 3, and the
        // final 1 marks the mirrored scale.
        Assert.True(Vector4.Distance(new(10, 4, MathF.PI / 3, 1), placement) < 1e-3f, $"{placement}");
    }

    [Theory]
    [InlineData("outside the tile")]
    [InlineData("on a tile without a texture")]
    [InlineData("at low quality")]
    public void The_default_shadow_map_stands_in_and_follows_the_mood(string where)
    {
        var tile = AddTile(default);
        if (where == "on a tile without a texture")
            tile.texture = null;
        if (where == "at low quality")
            _quality.SetQualityLevel(QualityManager.eQualityLevel.Low, true);
        var renderer = AddObject(new(where == "outside the tile" ? -5 : 5, 0, 5));
        Run();
        // The colour changes after the renderer got its map, so the map already assigned has to
        // change with it.
        _manager.SetDefaultShadowmapColor(new(0, 1, 0));

        Assert.All(ShadowmapOf(renderer)!.GetPixels(), pixel => Assert.Equal(new(0, 1, 0), pixel));
    }

    [Fact]
    public void A_skinned_renderer_without_a_mesh_is_reported_and_the_others_are_shaded()
    {
        var tile = AddTile(default);
        // The empty skinned renderer is listed beside the normal one; it must cause a single error
        // and not stop the other from being shaded.
        var renderer = AddObject(
            Vector3.One,
            setter => setter.shadowMapSkinnedMeshRenderers = [setter.SceneObject.Add<SkinnedMeshRenderer>()]
        );
        Run();

        Assert.Contains("shadowmapsetter is not set: Crate", Assert.Single(TakeErrors()));
        Assert.Same(tile.texture, ShadowmapOf(renderer));
    }

    private static Texture? ShadowmapOf(Renderer renderer) => renderer.Overrides.GetTexture("_EnvTex");

    /// <summary>
    /// Gives the tile a texture of its own, so that Assert.Same can tell tiles apart.
    /// </summary>
    private static ShadowmapTile AddTile(Vector3 corner)
    {
        var tile = new SceneObject("Tile") { Transform = { Position = corner } }.Add<ShadowmapTile>();
        tile.texture = new(1, 1);
        return tile;
    }

    /// <summary>
    /// The crate stays inactive until its renderers and options are set, so the setter does not
    /// start half configured.
    /// </summary>
    private static Renderer AddObject(Vector3 position, Action<ShadowmapSetter>? configure = null)
    {
        var crate = new SceneObject("Crate") { IsActive = false, Transform = { Position = position } };
        var renderer = crate.Add<MeshRenderer>();
        var setter = crate.Add<ShadowmapSetter>();
        setter.shadowMapRenderers = [renderer];
        configure?.Invoke(setter);
        crate.IsActive = true;
        return renderer;
    }
}
