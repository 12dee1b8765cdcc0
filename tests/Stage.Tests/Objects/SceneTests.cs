/*
 * Loads a packed scene through Scenes and checks the order of life-cycle calls, reloading and a
 * missing name. The constructor writes a bundle with two recorder objects into a temporary folder
 * and opens it, so each test starts from a real file. Results are read from the shared log in
 * Recorder and from Scenes.Get.
 */
using System.Collections;

namespace Stage.Tests;

public sealed class SceneTests : StageTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory("stage-").FullName;

    public SceneTests()
    {
        var first = SceneObject.Template("first");
        var second = SceneObject.Template("second");
        first.Add<Recorder>();
        second.Add<Recorder>();
        var resources = new BundleWriter(PackedResources.BundleName);
        resources.Add("scenes/Level", new SceneAsset { Roots = [first, second] });
        resources.Write(Path.Combine(_folder, PackedResources.BundleName + ".bundle"), new Dictionary<StageObject, string>());
        PackedResources.Open(_folder);
        // The log is static and outlives a test, so entries left by earlier ones are dropped here.
        Recorder.Calls.Clear();
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_routine_polling_a_load_resumes_between_wake_and_start()
    {
        Coroutine.Run(Load());
        Run(2);

        Assert.Equal(
            "first.Wake second.Wake first.Enabled second.Enabled loaded first.Start second.Start first.Frame second.Frame",
            Recorder.Take()
        );
        Assert.Equal("first second", string.Join(" ", Scenes.Get("Level")!.Roots.Select(root => root.Name)));

        static IEnumerator Load()
        {
            var loading = Scenes.Load("Level");
            while (!loading.IsDone)
                yield return null;
            // Writing to the recorders' own list fixes where the routine resumed relative to their
            // calls.
            Recorder.Calls.Add("loaded");
        }
    }

    [Fact]
    public void A_scene_can_be_loaded_again_after_it_was_unloaded()
    {
        Scenes.Load("Level");
        Scenes.Unload("Level");
        // No frame runs between the three calls. Two living roots, not four, show that just one
        // copy remains.
        Scenes.Load("Level");
        Run();

        Assert.Equal(2, Scenes.Get("Level")!.Roots.Count);
        Assert.All(Scenes.Get("Level")!.Roots, root => Assert.True(root.Exists()));
    }

    [Fact]
    public void A_load_of_a_missing_scene_ends_without_one()
    {
        // The packed name is "Level", so a difference in case alone makes the scene missing.
        var loading = Scenes.Load("level");
        Run();

        Assert.True(loading.IsDone);
        Assert.Null(Scenes.Get("level"));
        Assert.Single(TakeErrors());
    }
}
