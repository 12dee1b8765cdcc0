/*
 * Checks how packed assets are loaded, both through the asset service and through a dynamic
 * resource object. WithResources writes a sample bundle into the packed folder while the base
 * constructor's argument is evaluated, so the bundle is on disk before the base class starts the
 * stage. Particles stands in for the particle asset service and counts successful loads, which
 * lets a test tell a fresh load from a kept object.
 */
using Korvat.Assets;
using Korvat.Core;
using Korvat.Utils.DynamicResource;
using Stage;

namespace Korvat.Tests;

public sealed class ResourceTests() : ServiceTest(WithResources())
{
    [Fact]
    public void A_template_is_instantiated_and_other_assets_are_shared()
    {
        var assets = new AssetService();

        Assert.NotSame(assets.Get<SceneObject>("hut"), assets.Get<SceneObject>("hut"));
        Assert.Same(assets.Get<Note>("note"), assets.Get<Note>("note"));
        Assert.Null(assets.Get<Note>("nothing"));
        Assert.Equal("Warn: Resource \"nothing\" could not be loaded.", Assert.Single(TakeLog()));
    }

    [Fact]
    public void A_dynamic_resource_is_loaded_at_its_first_use_and_again_after_it_was_freed()
    {
        var particles = new Particles();
        ServiceLocator.Bind(particles);
        var resource = new DynamicResourceGameObject();
        resource.SetResourceFullPath("Assets/Bundle/Fx/Bundle/hut.v2.prefab");
        // The leading "Assets/Bundle/" and the last extension are cut off, while the inner
        // "Bundle" folder and ".v2" stay.
        Assert.Equal("Fx/Bundle/hut.v2", resource.GetResourcePath());
        Assert.Null(resource.GetLoaded());
        Assert.Contains("Fx/Bundle/hut.v2", Assert.Single(TakeErrors()));

        resource.SetResourceFullPath("Assets/Bundle/hut.prefab");
        Assert.Same(resource.GetLoaded(), resource.GetLoaded());
        // Two calls made one load. The failed attempt above is not in the count, because Loads
        // grows only for a non-null asset.
        Assert.Equal(1, particles.Loads);
        resource.FreeResources();
        Assert.Equal("hut", resource.GetLoaded()!.Name);
        Assert.Equal(2, particles.Loads);
    }

    [Fact]
    public void A_copied_component_keeps_its_resource_paths()
    {
        var spawner = new SceneObject("spawner").Add<Spawner>();
        spawner.Effect.SetResourceFullPath("Assets/Bundle/hut.prefab");

        // Instantiate clones the component, so the path has to survive the copying of its Effect
        // field.
        Assert.Equal("hut", Objects.Instantiate(spawner).Effect.GetResourcePath());
    }

    private static StageOptions WithResources()
    {
        var options = Options();
        Directory.CreateDirectory(options.PackedFolder!);
        File.WriteAllBytes(Path.Combine(options.PackedFolder!, "resources.bundle"), SampleBundle.Create("resources", "packed"));
        return options;
    }

    private sealed class Spawner : Script
    {
        public DynamicResourceGameObject Effect = new();
    }

    private sealed class Particles : IParticleAssets
    {
        public int Loads { get; private set; }

        public void Initialize() { }

        public bool TryLoadParticle(string name, out StageObject? asset)
        {
            asset = PackedResources.Load<SceneObject>(name);
            Loads += asset == null ? 0 : 1;
            return asset != null;
        }
    }
}
