/*
 * Tests how the content builder resolves references and writes bundles. Assets are first collected
 * by bundle, and Pack then resolves the references and writes the files, which the tests open
 * again to inspect. Each test has its own builder and temporary folder.
 */
using Talvo.Content.Building;

namespace Talvo.Content.Tests.Building;

public sealed class ContentBuilderTests : StageTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content-").FullName;
    private readonly ContentBuilder _content = new();

    public override void Dispose()
    {
        base.Dispose();
        // Recursive, since the folder still holds the packed bundles.
        Directory.Delete(_folder, recursive: true);
    }

    [Theory]
    [InlineData("icons", "icons")]
    [InlineData("coin", "icons")]
    [InlineData("crate", "crate")]
    public void A_reference_resolves_to_an_asset_that_is_added_later(string name, string path)
    {
        // Taken before the asset exists, so its path and bundle can only be known once Pack has
        // run.
        var reference = _content.Reference(name);
        // Both assets share the path "icons", so "coin" resolves to that path and has to be found
        // there by its name.
        _content.Bundle("gui").Add("icons", new Texture(1, 1), new TextAsset { Name = "coin" });
        _content.Bundle("gui").Add(SceneObject.Template("crate"));

        _content.Pack(_folder);

        Assert.Equal((name, path, "gui"), (reference.Name, reference.Path, reference.AssetBundleName));
        var bundle = AssetBundle.Open(Path.Combine(_folder, "gui_Android.bundle"))!;
        Assert.Contains(bundle.LoadWithSubAssets(path), asset => asset.Name == name);
    }

    [Fact]
    public void An_unresolved_reference_fails_the_build_with_its_name()
    {
        _content.Reference("crate");

        Assert.Contains("crate", Assert.Throws<InvalidDataException>(() => _content.Pack(_folder)).Message);
        // References are resolved before anything is written, so a failed build leaves no partial
        // output.
        Assert.Empty(Directory.GetFiles(_folder));
    }

    [Fact]
    public void Bundles_share_an_asset_but_the_resources_stand_alone()
    {
        var material = new Material(new Shader { Name = "Wood" }) { Name = "wood" };
        _content.Bundle("common").Add(material);
        // Puts a crate with the same material into an ordinary bundle and into the resources.
        foreach (var bundle in new[] { _content.Bundle("gui"), _content.Resources })
        {
            var crate = SceneObject.Template("crate");
            crate.Add<MeshRenderer>().SharedMaterial = material;
            bundle.Add(crate);
        }

        _content.Pack(_folder);

        var common = AssetBundle.Open(Path.Combine(_folder, "common_Android.bundle"))!.Load<Material>("wood");
        // Compares instances, not values: the gui bundle has to refer to the material in common,
        // while the resources carry a copy of their own.
        Assert.Same(common, MaterialOfCrate("gui_Android.bundle"));
        Assert.NotSame(common, MaterialOfCrate("resources.bundle"));
    }

    private Material? MaterialOfCrate(string file) =>
        AssetBundle.Open(Path.Combine(_folder, file))!.Load<MeshRenderer>("crate")!.SharedMaterial;
}
