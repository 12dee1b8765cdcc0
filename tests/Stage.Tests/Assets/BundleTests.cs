/*
 * Checks that assets written to a bundle file come back with the same values, references and
 * identity, and that damaged files are reported instead of loaded. Most tests write with a
 * BundleWriter, often through Store or Write, then open the file and compare what Load returns.
 * They share one file path in a temporary folder, which is deleted after each test.
 */
using System.IO.Compression;
using System.Numerics;

namespace Stage.Tests.Assets;

public sealed class BundleTests : StageTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory("stage-").FullName;

    /// <summary>
    /// Hides the class System.IO.File within these tests, which is why that one is written out in
    /// full below.
    /// </summary>
    private string File => Path.Combine(_folder, "test.bundle");

    public override void Dispose()
    {
        // The base class is disposed first, and the folder is deleted only after that.
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Every_kind_of_value_round_trips()
    {
        // Picks values that are easy to lose: quotes and a line break in text, infinity, the
        // largest ulong, combined flags, a type, a null within a list and a derived class in a
        // list of its base class.
        var notes = new SampleAsset
        {
            Text = "\"ä\"\n",
            Number = 0,
            Endless = float.PositiveInfinity,
            Big = ulong.MaxValue,
            When = new DateTime(2026, 1, 2, 3, 4, 5, 6, DateTimeKind.Utc),
            Style = FontStyle.Bold | FontStyle.Italic,
            Maybe = 0,
            Kind = typeof(BoxCollider),
            Places = [Vector3.One, new(0.1f, 2, -3)],
            Tints = new() { [KeyCode.W] = new(1, 0, 0), [KeyCode.A] = new(0, 0, 1, 0.5f) },
            Steps = [("a", 1), ("b", 2)],
            Shapes = [new Shape { Size = 1 }, null, new RoundShape { Size = 2, Radius = 3 }],
            Other = new SampleAsset { Name = "other" },
            Transient = 9,
        };
        // Sets a value that is checked through Sum below.
        notes.Hide(4);

        var read = Store(("notes", notes)).Load<SampleAsset>("notes")!;

        Assert.Equal(notes.Text, read.Text);
        Assert.Equal("", read.Missing);
        Assert.Equal((0, float.PositiveInfinity, ulong.MaxValue, notes.When), (read.Number, read.Endless, read.Big, read.When));
        Assert.Equal((notes.Style, 0, typeof(BoxCollider), 4), (read.Style, read.Maybe, read.Kind, read.Sum));
        Assert.Equal(notes.Places, read.Places);
        // Compared as arrays, so the order of the entries counts too.
        Assert.Equal(notes.Tints.ToArray(), read.Tints.ToArray());
        Assert.Equal(notes.Steps, read.Steps);
        Assert.Equal([1, null, 2], read.Shapes.Select(shape => shape?.Size));
        Assert.Equal(3, Assert.IsType<RoundShape>(read.Shapes[2]).Radius);
        Assert.Equal("other", read.Other!.Name);
        // Other was given only a name. Members that were not set keep the values their class
        // starts with, here and in its list of shapes.
        Assert.Equal("as the class makes it", read.Other.Text);
        Assert.Equal(7, Assert.Single(read.Other.Shapes)!.Size);
        // The 9 was not stored, so the member has the initial value of its class.
        Assert.Equal(1, read.Transient);
    }

    [Fact]
    public void References_keep_their_identity()
    {
        var tree = SceneObject.Template("tree", isLayout: true);
        var branch = new SceneObject("branch", tree.Transform)
        {
            IsActive = false,
            Layer = 5,
            Tag = "wood",
        };
        branch.Transform.LocalPosition = new(1, 2, 3);
        var box = branch.Add<BoxCollider>();
        box.Enabled = false;
        // A second tree that is not added to the bundle. It is reached only through a reference,
        // and must be stored along with the first.
        var bird = SceneObject.Template("bird");
        var wing = new SceneObject("wing", bird.Transform).Add<ReferenceHolder>();
        var mesh = new Mesh { Vertices = [Vector3.One], Triangles = [0, 0, 0] };
        var sign = tree.Add<ReferenceHolder>();
        (sign.Thing, sign.Box, sign.Mesh, sign.Others) = (branch, box, mesh, [sign, null, wing]);
        (wing.Thing, wing.Mesh) = (tree, mesh);

        var bundle = Store(("tree", tree));
        var read = bundle.Load<ReferenceHolder>("tree")!;

        // The layout flag decides the kind of transform, and must survive as well.
        Assert.IsType<RectTransform>(read.Transform);
        Assert.Equal("branch", read.Thing!.Name);
        Assert.Same(read.Transform, read.Thing.Transform.Parent);
        Assert.Equal((false, 5, "wood"), (read.Thing.IsActive, read.Thing.Layer, read.Thing.Tag));
        Assert.Equal(new(1, 2, 3), read.Thing.Transform.Position);
        Assert.Same(read.Thing.Get<BoxCollider>(), read.Box);
        Assert.False(read.Box!.Enabled);
        Assert.Equal([read, null], read.Others[..2]);
        Assert.Equal("wing", read.Others[2]!.Name);
        Assert.Same(read.SceneObject, read.Others[2]!.Thing);
        // Both holders must get the same mesh object, not two equal ones.
        Assert.Same(read.Mesh, read.Others[2]!.Mesh);
        Assert.Equal([Vector3.One], read.Mesh!.Vertices);
        // Loading gives a template, whose scripts have not been woken.
        Assert.False(read.IsAwake);
        // An object can be asked for as itself or as one of its components; both lead to the same
        // loaded object.
        Assert.Same(read.SceneObject, bundle.Load<SceneObject>("tree"));
    }

    [Fact]
    public void A_material_round_trips_with_its_textures()
    {
        var texture = new Texture(2, 1) { Name = "picture", Repeats = true };
        texture.SetPixels([new(1, 0, 0), new(0, 0, 1, 0)]);
        var material = new Material(new Shader { Name = "Wood" }) { MainTexture = texture };
        material.Values.Set("_Rotation", 0.5f);

        // One pixel at 100 pixels per unit makes a size of 0.01, checked below.
        var sprite = new Sprite(texture, new(0, 0, 1, 1), 100);

        // The three assets share the texture or the material, and loading them one by one must
        // still give shared objects.
        var bundle = Store(("material", material), ("sprite", sprite), ("font", new Font(material)));
        var read = bundle.Load<Material>("material")!;

        Assert.Equal("Wood", read.Shader.Name);
        Assert.Equal(0.5f, read.Values.GetFloat("_Rotation"));
        Assert.Equal(texture.GetPixels(), read.MainTexture!.GetPixels());
        Assert.True(read.MainTexture.Repeats);
        Assert.Same(read.MainTexture, bundle.Load<Sprite>("sprite")!.Texture);
        Assert.Equal(new Vector2(0.01f), bundle.Load<Sprite>("sprite")!.Size);
        Assert.Same(read, bundle.Load<Font>("font")!.Material);
    }

    [Fact]
    public void An_asset_of_another_bundle_is_found_there()
    {
        var shared = new SampleAsset { Text = "shared" };
        var common = new BundleWriter("common");
        common.Add("notes", shared);
        common.Write(Path.Combine(_folder, "common.bundle"), new Dictionary<StageObject, string>());
        var writer = new BundleWriter("test");
        writer.Add("user", new SampleAsset { Other = shared });
        // Maps an object to the bundle and the name it is found under, separated by a colon. The
        // writer then stores that reference instead of a copy.
        writer.Write(File, new Dictionary<StageObject, string> { [shared] = "common:notes" });

        // The common bundle is opened before the one that refers to it, so the reference can be
        // resolved.
        var notes = AssetBundle.Open(Path.Combine(_folder, "common.bundle"))!.Load<SampleAsset>("notes")!;

        Assert.Same(notes, AssetBundle.Open(File)!.Load<SampleAsset>("user")!.Other);
    }

    [Fact]
    public void Sub_assets_load_with_their_asset()
    {
        var writer = new BundleWriter("test");
        writer.Add("icons", new SampleAsset(), new SampleAsset { Name = "coin" }, new SampleAsset { Name = "key" });
        writer.Write(File, new Dictionary<StageObject, string>());

        var bundle = AssetBundle.Open(File)!;

        // The main asset comes first and takes the name it was added under, as it has none of its
        // own.
        Assert.Equal(["icons", "coin", "key"], bundle.LoadWithSubAssets("icons").Select(part => part.Name));
        // Names are case-sensitive.
        Assert.Empty(bundle.LoadWithSubAssets("Icons"));
        // A known name with the wrong type gives null.
        Assert.Null(bundle.Load<Mesh>("icons"));
    }

    [Fact]
    public void A_bundle_is_written_only_when_something_changed()
    {
        Assert.True(Write(new SampleAsset { Number = 1 }));
        // This is a new object with equal content, so the comparison goes by content and not by
        // identity.
        Assert.False(Write(new SampleAsset { Number = 1 }));
        Assert.True(Write(new SampleAsset { Number = 2 }));
        Assert.Equal(2, AssetBundle.Open(File)!.Load<SampleAsset>("notes")!.Number);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    [InlineData(-1)]
    public void A_truncated_bundle_is_reported_and_left_untouched(int length)
    {
        Write(new SampleAsset());
        var content = System.IO.File.ReadAllBytes(File);
        // A negative length counts from the end, so -1 cuts off just the last byte. The other
        // cases leave an empty file and one of 100 bytes.
        var cut = content[..(length < 0 ? content.Length + length : length)];
        System.IO.File.WriteAllBytes(File, cut);

        Assert.Null(AssetBundle.Open(File));

        Assert.Contains(File, Assert.Single(TakeErrors()));
        // Opening must not repair or delete the file it refuses.
        Assert.Equal(cut, System.IO.File.ReadAllBytes(File));
    }

    /// <summary>
    /// The cases are a known class that is not a shape, two system classes, a class that does not
    /// exist, a text where a number belongs, and broken JSON.
    /// </summary>
    [Theory]
    [InlineData("""{"$class":"Mesh"}""")] // Not a shape.
    [InlineData("""{"$class":"System.IO.FileInfo, System.Private.CoreLib"}""")]
    [InlineData("""{"$class":"System.Diagnostics.Process, System.Diagnostics.Process"}""")]
    [InlineData("""{"$class":"Nothing, Nowhere"}""")]
    [InlineData("""{"Size":"large"}""")]
    [InlineData("""{""")]
    public void An_asset_that_was_tampered_with_is_refused(string shape)
    {
        Write(new SampleAsset());
        // The changes are written to the file when the archive is disposed, so the block has to
        // end before the bundle is opened.
        using (var archive = ZipFile.Open(File, ZipArchiveMode.Update))
        {
            // Creating an entry does not replace one of the same name, so the old one is removed
            // first.
            archive.GetEntry("notes.json")!.Delete();
            using var changed = new StreamWriter(archive.CreateEntry("notes.json").Open());
            changed.Write($$"""{"Shapes":[{{shape}}]}""");
        }

        // The bundle itself still opens; only the load of the changed asset fails, with null and
        // one message.
        Assert.Null(AssetBundle.Open(File)!.Load<SampleAsset>("notes"));

        Assert.Contains(File, Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Asynchronous_loads_return_the_same_assets()
    {
        var mesh = new Mesh { Vertices = [Vector3.One], Triangles = [0, 0, 0] };
        var tree = SceneObject.Template("tree");
        tree.Add<ReferenceHolder>().Mesh = mesh;
        // Unloaded again so that the asynchronous calls below open the file anew and create the
        // objects themselves.
        Store(("tree", tree), ("mesh", mesh)).Unload(withObjects: false);

        var opening = AssetBundle.OpenAsync(File);
        Run();
        var bundle = opening.Bundle!;
        // The last request names an existing asset but asks for a type it does not have. It must
        // complete with null instead of staying open.
        var (signpost, parts, missing) = (
            bundle.LoadAsync<ReferenceHolder>("tree"),
            bundle.LoadWithSubAssetsAsync("tree"),
            bundle.LoadAsync<Mesh>("tree")
        );
        // Requests never complete within the call that makes them, but only once a step has run.
        Assert.False(signpost.IsDone);
        Run();

        Assert.Equal(1, signpost.Progress);
        // Synchronous and asynchronous loads share the objects they create, so either may come
        // first.
        Assert.Same(bundle.Load<ReferenceHolder>("tree"), signpost.Asset);
        Assert.Same(bundle.Load<Mesh>("mesh"), ((ReferenceHolder)signpost.Asset!).Mesh);
        Assert.Equal([bundle.Load<SceneObject>("tree")!], parts.AllAssets);
        Assert.True(missing.IsDone);
        Assert.Null(missing.Asset);
    }

    [Fact]
    public void A_prefetched_asset_is_created_once_and_reloaded_after_destruction()
    {
        var bundle = Store(
            (
                "notes",
                new SampleAsset
                {
                    Other = new() { Name = "other", Text = "needed" },
                }
            )
        );
        bundle.Prefetch("notes");
        var request = bundle.LoadAsync<SampleAsset>("notes");

        // Loads at once although the prefetch and the request are still pending. Both must end up
        // with this same object.
        var notes = bundle.Load<SampleAsset>("notes")!;
        Run();
        Assert.Same(notes, request.Asset);
        Assert.Equal("needed", notes.Other!.Text);

        Objects.DestroyNow(notes);
        // The bundle must not hand out the destroyed object, so this load creates a new one.
        Assert.True(bundle.Load<SampleAsset>("notes").Exists());
    }

    [Fact]
    public void The_order_in_which_assets_are_added_changes_nothing_in_the_file()
    {
        Assert.True(Write("a", "b"));
        Assert.False(Write("b", "a"));

        bool Write(params string[] names)
        {
            var writer = new BundleWriter("test");
            // The inner assets have the same name and differ only in their text, so names alone
            // cannot put them in a fixed order.
            foreach (var name in names)
                writer.Add(
                    name,
                    new SampleAsset
                    {
                        Other = new() { Name = "same name", Text = name },
                    }
                );
            return writer.Write(File, new Dictionary<StageObject, string>());
        }
    }

    [Fact]
    public void Unloading_a_bundle_optionally_destroys_its_assets()
    {
        var bundle = Store(("a", new SampleAsset()));
        // The object outlives its bundle here, although the bundle is no longer listed as loaded.
        var kept = bundle.Load<SampleAsset>("a");
        bundle.Unload(withObjects: false);
        Assert.True(kept.Exists());
        Assert.Empty(AssetBundle.Loaded);

        bundle = AssetBundle.Open(File)!;
        var taken = bundle.Load<SampleAsset>("a");
        bundle.Unload(withObjects: true);
        Assert.False(taken.Exists());
    }

    /// <summary>
    /// Returns whether the file was written, which is false if it already had the same content.
    /// </summary>
    private bool Write(SampleAsset notes)
    {
        var writer = new BundleWriter("test");
        writer.Add("notes", notes);
        return writer.Write(File, new Dictionary<StageObject, string>());
    }

    /// <summary>
    /// Writes the assets to the shared path and opens the result. Objects in other bundles are not
    /// mapped, so whatever the assets refer to is stored with them.
    /// </summary>
    private AssetBundle Store(params (string Name, StageObject Asset)[] assets)
    {
        var writer = new BundleWriter("test");
        foreach (var (name, asset) in assets)
            writer.Add(name, asset);
        writer.Write(File, new Dictionary<StageObject, string>());
        return AssetBundle.Open(File)!;
    }
}
