using System.IO.Compression;
using System.Numerics;

namespace Stage.Tests.Assets;

public sealed class BundleTests : StageTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory("stage-").FullName;

    private string File => Path.Combine(_folder, "test.bundle");

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Every_kind_of_value_comes_back()
    {
        var notes = new Notes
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
            Other = new Notes { Name = "other" },
            Passing = 9,
        };
        notes.Hide(4);

        var read = Store(("notes", notes)).Load<Notes>("notes")!;

        Assert.Equal(notes.Text, read.Text);
        Assert.Equal("", read.Missing);
        Assert.Equal((0, float.PositiveInfinity, ulong.MaxValue, notes.When), (read.Number, read.Endless, read.Big, read.When));
        Assert.Equal((notes.Style, 0, typeof(BoxCollider), 4), (read.Style, read.Maybe, read.Kind, read.Sum));
        Assert.Equal(notes.Places, read.Places);
        Assert.Equal(notes.Tints.ToArray(), read.Tints.ToArray());
        Assert.Equal(notes.Steps, read.Steps);
        Assert.Equal([1, null, 2], read.Shapes.Select(shape => shape?.Size));
        Assert.Equal(3, Assert.IsType<RoundShape>(read.Shapes[2]).Radius);
        Assert.Equal("other", read.Other!.Name);
        Assert.Equal("as the class makes it", read.Other.Text);
        Assert.Equal(7, Assert.Single(read.Other.Shapes)!.Size);
        Assert.Equal(1, read.Passing);
    }

    [Fact]
    public void References_lead_to_the_same_things_as_before()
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
        var bird = SceneObject.Template("bird");
        var wing = new SceneObject("wing", bird.Transform).Add<Signpost>();
        var mesh = new Mesh { Vertices = [Vector3.One], Triangles = [0, 0, 0] };
        var sign = tree.Add<Signpost>();
        (sign.Thing, sign.Box, sign.Mesh, sign.Others) = (branch, box, mesh, [sign, null, wing]);
        (wing.Thing, wing.Mesh) = (tree, mesh);

        var bundle = Store(("tree", tree));
        var read = bundle.Load<Signpost>("tree")!;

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
        Assert.Same(read.Mesh, read.Others[2]!.Mesh);
        Assert.Equal([Vector3.One], read.Mesh!.Vertices);
        Assert.False(read.HasWoken);
        Assert.Same(read.SceneObject, bundle.Load<SceneObject>("tree"));
    }

    [Fact]
    public void A_material_comes_back_with_its_pictures()
    {
        var picture = new Texture(2, 1) { Name = "picture", Repeats = true };
        picture.SetPixels([new(1, 0, 0), new(0, 0, 1, 0)]);
        var material = new Material(new Shader { Name = "Wood" }) { MainTexture = picture };
        material.Values.Set("_Rotation", 0.5f);

        var sprite = new Sprite(picture, new(0, 0, 1, 1), 100);

        var bundle = Store(("material", material), ("sprite", sprite), ("font", new Font(material)));
        var read = bundle.Load<Material>("material")!;

        Assert.Equal("Wood", read.Shader.Name);
        Assert.Equal(0.5f, read.Values.GetFloat("_Rotation"));
        Assert.Equal(picture.GetPixels(), read.MainTexture!.GetPixels());
        Assert.True(read.MainTexture.Repeats);
        Assert.Same(read.MainTexture, bundle.Load<Sprite>("sprite")!.Texture);
        Assert.Equal(new Vector2(0.01f), bundle.Load<Sprite>("sprite")!.Size);
        Assert.Same(read, bundle.Load<Font>("font")!.Material);
    }

    [Fact]
    public void An_asset_of_another_bundle_is_found_there()
    {
        var shared = new Notes { Text = "shared" };
        var common = new BundleWriter("common");
        common.Add("notes", shared);
        common.Write(Path.Combine(_folder, "common.bundle"), new Dictionary<StageObject, string>());
        var writer = new BundleWriter("test");
        writer.Add("user", new Notes { Other = shared });
        writer.Write(File, new Dictionary<StageObject, string> { [shared] = "common:notes" });

        var notes = AssetBundle.Open(Path.Combine(_folder, "common.bundle"))!.Load<Notes>("notes")!;

        Assert.Same(notes, AssetBundle.Open(File)!.Load<Notes>("user")!.Other);
    }

    [Fact]
    public void Parts_come_with_their_asset()
    {
        var writer = new BundleWriter("test");
        writer.Add("icons", new Notes(), new Notes { Name = "coin" }, new Notes { Name = "key" });
        writer.Write(File, new Dictionary<StageObject, string>());

        var bundle = AssetBundle.Open(File)!;

        Assert.Equal(["icons", "coin", "key"], bundle.LoadWithParts("icons").Select(part => part.Name));
        Assert.Empty(bundle.LoadWithParts("Icons"));
        Assert.Null(bundle.Load<Mesh>("icons"));
    }

    [Fact]
    public void A_bundle_is_written_only_when_something_changed()
    {
        Assert.True(Write(new Notes { Number = 1 }));
        Assert.False(Write(new Notes { Number = 1 }));
        Assert.True(Write(new Notes { Number = 2 }));
        Assert.Equal(2, AssetBundle.Open(File)!.Load<Notes>("notes")!.Number);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    [InlineData(-1)]
    public void A_bundle_that_is_cut_short_is_named_and_left_alone(int length)
    {
        Write(new Notes());
        var content = System.IO.File.ReadAllBytes(File);
        var cut = content[..(length < 0 ? content.Length + length : length)];
        System.IO.File.WriteAllBytes(File, cut);

        Assert.Null(AssetBundle.Open(File));

        Assert.Contains(File, Assert.Single(TakeErrors()));
        Assert.Equal(cut, System.IO.File.ReadAllBytes(File));
    }

    [Theory]
    [InlineData("""{"$class":"Mesh"}""")] // Not a shape.
    [InlineData("""{"$class":"System.IO.FileInfo, System.Private.CoreLib"}""")]
    [InlineData("""{"$class":"System.Diagnostics.Process, System.Diagnostics.Process"}""")]
    [InlineData("""{"$class":"Nothing, Nowhere"}""")]
    [InlineData("""{"Size":"large"}""")]
    [InlineData("""{""")]
    public void An_asset_that_was_tampered_with_is_refused(string shape)
    {
        Write(new Notes());
        using (var archive = ZipFile.Open(File, ZipArchiveMode.Update))
        {
            archive.GetEntry("notes.json")!.Delete();
            using var changed = new StreamWriter(archive.CreateEntry("notes.json").Open());
            changed.Write($$"""{"Shapes":[{{shape}}]}""");
        }

        Assert.Null(AssetBundle.Open(File)!.Load<Notes>("notes"));

        Assert.Contains(File, Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Loads_beside_the_frames_give_the_same_assets()
    {
        var mesh = new Mesh { Vertices = [Vector3.One], Triangles = [0, 0, 0] };
        var tree = SceneObject.Template("tree");
        tree.Add<Signpost>().Mesh = mesh;
        Store(("tree", tree), ("mesh", mesh)).Unload(withObjects: false);

        var opening = AssetBundle.OpenAsync(File);
        Run();
        var bundle = opening.Bundle!;
        var (signpost, parts, missing) = (
            bundle.LoadAsync<Signpost>("tree"),
            bundle.LoadWithPartsAsync("tree"),
            bundle.LoadAsync<Mesh>("tree")
        );
        Assert.False(signpost.IsDone);
        Run();

        Assert.Equal(1, signpost.Progress);
        Assert.Same(bundle.Load<Signpost>("tree"), signpost.Asset);
        Assert.Same(bundle.Load<Mesh>("mesh"), ((Signpost)signpost.Asset!).Mesh);
        Assert.Equal([bundle.Load<SceneObject>("tree")!], parts.AllAssets);
        Assert.True(missing.IsDone);
        Assert.Null(missing.Asset);
    }

    [Fact]
    public void What_was_read_ahead_is_made_once_and_read_anew_when_it_has_gone()
    {
        var bundle = Store(
            (
                "notes",
                new Notes
                {
                    Other = new() { Name = "other", Text = "needed" },
                }
            )
        );
        bundle.ReadAhead("notes");
        var request = bundle.LoadAsync<Notes>("notes");

        var notes = bundle.Load<Notes>("notes")!;
        Run();
        Assert.Same(notes, request.Asset);
        Assert.Equal("needed", notes.Other!.Text);

        Objects.DestroyNow(notes);
        Assert.True(bundle.Load<Notes>("notes").Exists());
    }

    [Fact]
    public void The_order_in_which_assets_are_added_changes_nothing_in_the_file()
    {
        Assert.True(Write("a", "b"));
        Assert.False(Write("b", "a"));

        bool Write(params string[] names)
        {
            var writer = new BundleWriter("test");
            foreach (var name in names)
                writer.Add(
                    name,
                    new Notes
                    {
                        Other = new() { Name = "same name", Text = name },
                    }
                );
            return writer.Write(File, new Dictionary<StageObject, string>());
        }
    }

    [Fact]
    public void Unloading_a_bundle_may_take_its_assets_along()
    {
        var bundle = Store(("a", new Notes()));
        var kept = bundle.Load<Notes>("a");
        bundle.Unload(withObjects: false);
        Assert.True(kept.Exists());
        Assert.Empty(AssetBundle.Loaded);

        bundle = AssetBundle.Open(File)!;
        var taken = bundle.Load<Notes>("a");
        bundle.Unload(withObjects: true);
        Assert.False(taken.Exists());
    }

    private bool Write(Notes notes)
    {
        var writer = new BundleWriter("test");
        writer.Add("notes", notes);
        return writer.Write(File, new Dictionary<StageObject, string>());
    }

    private AssetBundle Store(params (string Name, StageObject Asset)[] assets)
    {
        var writer = new BundleWriter("test");
        foreach (var (name, asset) in assets)
            writer.Add(name, asset);
        writer.Write(File, new Dictionary<StageObject, string>());
        return AssetBundle.Open(File)!;
    }
}
