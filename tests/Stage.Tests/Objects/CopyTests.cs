/*
 * Checks what Objects.Instantiate copies: fields, child objects, references and the data of
 * assets. References into the copied tree must point into the copy, while those leading out of it
 * stay as they are. The private scripts and data classes at the end supply the fields, and
 * Recorder logs life cycle calls that Take returns and empties.
 */
namespace Stage.Tests;

public class CopyTests : StageTest
{
    [Fact]
    public void A_copy_has_the_serialized_fields_with_internal_references_remapped()
    {
        var other = new SceneObject("other");
        var original = new SceneObject("lamp");
        original.Transform.LocalPosition = new(1, 2, 3);
        var bulb = new SceneObject("bulb", original.Transform) { IsActive = false, Layer = 9 };
        var script = original.Add<Holder>();
        // Part lies inside the copied tree and Other outside it; the list below mixes both kinds.
        script.Part = bulb.Transform;
        script.Other = other;
        script.Parts = [bulb, other];
        script.Named["bulb"] = bulb;
        script.Record = new() { Owner = script };
        script.NotSerialized = new();

        // Copying a script copies its whole object with the children and returns the script's
        // counterpart, here placed under other.
        var copy = Objects.Instantiate(script, other.Transform);

        var copiedBulb = copy.Transform.Children[0].SceneObject;
        Assert.Equal("lamp(Clone)", copy.Name);
        Assert.Equal(new(1, 2, 3), copy.Transform.LocalPosition);
        Assert.Equal(("bulb", false, 9), (copiedBulb.Name, copiedBulb.IsActive, copiedBulb.Layer));
        Assert.Same(copiedBulb.Transform, copy.Part);
        Assert.Same(other, copy.Other);
        Assert.Equal([copiedBulb, other], copy.Parts);
        Assert.NotSame(script.Parts, copy.Parts);
        Assert.Same(copiedBulb, copy.Named["bulb"]);
        Assert.Same(copy, copy.Record.Owner);
        Assert.Null(copy.NotSerialized);
        // One means that the copy woke once, with Part already pointing at its bulb. Copying
        // therefore fills the fields before waking.
        Assert.Equal(1, copy.WakesWithPart);
    }

    [Fact]
    public void A_template_gets_no_life_cycle_calls_but_its_copies_do()
    {
        Recorder.Calls.Clear();
        var template = SceneObject.Template("lamp");
        var child = new SceneObject("bulb", template.Transform);
        child.Add<Recorder>();
        Run();
        Assert.Equal("", Recorder.Take());
        Assert.Null(child.Scene);

        // A copy takes the template's state at the time of copying, so the new name shows up in
        // the calls.
        child.Name = "written";
        var copy = Objects.Instantiate(template);
        Assert.Equal("written.Wake written.Enabled", Recorder.Take());
        Assert.Same(Scenes.Active, copy.Scene);

        template.IsActive = false;
        var hidden = Objects.Instantiate(template);
        // Copies of an inactive template are inactive too, and their scripts don't wake.
        Assert.Equal("", Recorder.Take());
        Assert.NotNull(hidden.GetInChildren<Recorder>());
    }

    [Fact]
    public void Assets_are_copied_with_their_data()
    {
        var original = new Catalog { Name = "cards", Rows = [new() { Count = 3 }] };

        var copy = Objects.Instantiate(original);
        // Changing the copy shows whether the rows were copied or merely shared.
        copy.Rows[0].Count = 4;

        Assert.Equal("cards(Clone)", copy.Name);
        Assert.Equal(3, original.Rows[0].Count);
    }

    private sealed class Holder : Script
    {
        public Transform? Part;
        public SceneObject? Other;
        public List<SceneObject> Parts = [];
        public Dictionary<string, SceneObject> Named = [];
        public Record Record = new();
        public object? NotSerialized;
        internal int WakesWithPart;

        /// <summary>
        /// The original adds 0, because Add wakes it while Part is still null.
        /// </summary>
        protected override void OnAwake() => WakesWithPart += Part.Exists() ? 1 : 0;
    }

    /// <summary>
    /// Belongs to its holder: copied along with it instead of being shared.
    /// </summary>
    [Authored]
    private sealed class Record
    {
        public Holder? Owner;
        public int Count;
    }

    private sealed class Catalog : DataAsset
    {
        public List<Record> Rows = [];
    }
}
