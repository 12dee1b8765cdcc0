/*
 * Checks how scenery reacts to the camera, the quality level and the environment: culling,
 * conditional spawning, billboards, unscaled clips and the flattening of object trees. The
 * constructor binds the frame scheduler, the particle assets and the quality manager that these
 * components may look up, and Dispose flushes them. Tests then move the camera along an axis and
 * run a few frames, since components react to a new distance while frames run.
 */
using Korvat.Core;
using Korvat.Util;
using Korvat.Utils;
using Korvat.Utils.DynamicResource;
using Talvo.Props;
using Talvo.Rendering;

namespace Talvo.Tests.Presentation;

public sealed class SceneryTests : StageTest
{
    private readonly Transform _camera;
    private readonly QualityManager _quality;

    public SceneryTests()
    {
        ServiceLocator.Bind<FrameScheduler>(BindType.Immediate);
        ServiceLocator.Bind(new FakeParticleAssets());
        // The camera has to exist before the next line, whose callback passes Camera.Main to the
        // quality manager.
        _camera = new SceneObject("Camera").Add<Camera>().Transform;
        _quality = ServiceLocator.Bind<QualityManager>(quality => quality.SetGameCamera(Camera.Main));
    }

    public override void Dispose()
    {
        ServiceLocator.Flush();
        base.Dispose();
    }

    [Fact]
    public void A_culled_object_appears_near_the_camera_and_hides_with_its_road()
    {
        var road = TestRoads.MakeTemplate("Road", 100);
        var pot = new SceneObject("Pot", road.Transform).Add<DistanceCull>();
        (pot.minDistance, pot.maxDistance) = (40, 50);
        pot.Transform.LocalPosition = new(0, 0, 90);
        road = Objects.Instantiate(road);
        // The pot is looked up in the copy, because the variable above still refers to the one in
        // the template.
        var shown = road.Transform.GetChild("Pot")!.SceneObject;

        road.Activate();
        Run(2);
        Assert.False(shown.IsActive);
        // The pot at z = 90 is now 39 away, just under minDistance. At the start it was 90 away,
        // beyond maxDistance.
        _camera.Position = new(0, 0, 51);
        Run();
        Assert.True(shown.IsActive);

        // Hiding takes effect at once, without a frame. The frames run after it check that the pot
        // stays hidden although the camera is still near.
        road.Deactivate();
        Assert.False(shown.IsActive);
        Run(2);
        Assert.False(shown.IsActive);
    }

    /// <summary>
    /// Each case switches on at most one condition, against a stage set to Washington and low
    /// quality. The count is the number of objects spawned while the camera is still 100 away.
    /// </summary>
    [Theory]
    [InlineData("everywhere", 1)]
    [InlineData("in the lagoon", 0)]
    [InlineData("in the capital", 1)]
    [InlineData("in high quality", 0)]
    [InlineData("in low quality", 1)]
    [InlineData("never", 0)]
    [InlineData("always", 1)]
    [InlineData("near the camera", 0)]
    public void Decoration_spawns_only_when_its_conditions_are_met(string where, int count)
    {
        _quality.SetCurrentEnvironmentID((uint)eEnvironments.Washington);
        _quality.SetQualityLevel(QualityManager.eQualityLevel.Low, true);
        var tree = new SceneObject("Tree").Add<ConditionalSpawner>();
        tree.Transform.Position = new(0, 0, 100);
        tree.toInstantiateArray = [new()];
        tree.useEnvironment = where is "in the lagoon" or "in the capital";
        tree.environment = where == "in the capital" ? eEnvironments.Washington : eEnvironments.Venice;
        tree.useQuality = where is "in high quality" or "in low quality";
        tree.minQualityLevel = where == "in high quality" ? QualityManager.eQualityLevel.High : QualityManager.eQualityLevel.Low;
        tree.useSpawnChance = where is "never" or "always";
        // The chance is 0 in the cases that leave useSpawnChance off, so their spawning also shows
        // that the flag is respected.
        tree.spawnChance = where == "always" ? 100 : 0;
        tree.useDistance = where == "near the camera";
        (tree.minDistance, tree.maxDistance) = (40, 60);

        Run(3);
        Assert.Equal(count, tree.Transform.Children.Count);

        // The tree is now 10 away, inside minDistance, so the case that waits for the camera
        // spawns. The other counts stay: a refused spawn is not tried again, and a finished one is
        // not repeated.
        _camera.Position = new(0, 0, 90);
        Run(3);
        Assert.Equal(where == "near the camera" ? 1 : count, tree.Transform.Children.Count);
        // The spawner removes itself once the matter is decided, whether or not it spawned
        // something.
        Assert.Null(tree.SceneObject.Get<ConditionalSpawner>());
    }

    [Fact]
    public void A_billboard_faces_the_camera_and_hides_far_away()
    {
        var sign = new SceneObject("Sign").Add<MeshRenderer>();
        sign.SceneObject.Add<LookAtCamera>();
        // At exactly 50 the sign is hidden; at 49.9 it shows and its forward axis points along X,
        // towards the camera.
        _camera.Position = new(50, 0, 0);
        Run(2);
        Assert.False(sign.Enabled);

        _camera.Position = new(49.9f, 0, 0);
        Run();
        Assert.True(sign.Enabled);
        Assert.Equal(1, sign.Transform.Forward.X, 0.001f);
    }

    [Fact]
    public void An_unscaled_clip_plays_while_the_game_is_paused()
    {
        var player = new SceneObject("Screen").Add<ClipPlayer>();
        player.Add(new() { Name = "Open", Length = 0.5f });
        var notes = new List<string>();
        Clock.TimeScale = 0;

        var playing = player.PlayInUnscaledTime("Open", () => notes.Add("open"));
        // The clip of 0.5 s needs about 25 frames: 20 are too few, 30 are enough.
        Run(20);
        Assert.Empty(notes);
        Run(10);
        Assert.True(playing.IsCompletedSuccessfully);
        Assert.Equal(["open"], notes);
        // The clip's own setting must be unchanged after playing, or later plays would ignore the
        // time scale too.
        Assert.False(player["Open"]!.IgnoresTimeScale);
    }

    [Fact]
    public void Empty_intermediate_objects_are_removed()
    {
        var root = new SceneObject("Root");
        var group = new SceneObject("Group", root.Transform);
        // The group is shifted so that its removal shows whether the children keep their world
        // position; losing the shift would put them at X = 0. Their order must survive as well.
        group.Transform.Position = new(5, 0, 0);
        foreach (var name in (string[])["a", "b", "c"])
            new SceneObject(name, group.Transform).Add<MeshRenderer>();

        TransformUtils.OptimizeObject(root, byTag: false);

        Assert.Equal(["a", "b", "c"], root.Transform.Children.Select(child => child.Name));
        Assert.Equal(5, root.Transform.Children[0].Position.X);
    }

    /// <summary>
    /// Answers each request with the same template, so that no particle has to be loaded from real
    /// assets.
    /// </summary>
    private sealed class FakeParticleAssets : IParticleAssets
    {
        private readonly SceneObject _leaves = SceneObject.Template("Leaves");

        public void Initialize() { }

        public bool TryLoadParticle(string name, out StageObject? asset)
        {
            asset = _leaves;
            return true;
        }
    }
}
