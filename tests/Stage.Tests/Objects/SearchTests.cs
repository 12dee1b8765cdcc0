namespace Stage.Tests;

public class SearchTests : StageTest
{
    private readonly SceneObject _top;
    private readonly Recorder _hidden;
    private readonly Recorder _shown;

    public SearchTests()
    {
        _top = new("top");
        _hidden = new SceneObject("hidden", _top.Transform) { IsActive = false }.Add<Recorder>();
        _shown = new SceneObject("shown", _top.Transform).Add<Recorder>();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Hidden_parts_are_found_only_when_asked_for_whether_the_whole_is_shown_or_not(bool isTopActive)
    {
        _top.IsActive = isTopActive;
        var found = new List<Script> { _shown };

        Assert.Same(_shown, _top.GetBelow<Script>());
        Assert.Same(_hidden, _top.GetBelow<Script>(includeInactive: true));
        Assert.Null(_top.FindBelow("hidden"));
        Assert.Same(_hidden.SceneObject, _top.FindBelow("hidden", includeInactive: true));
        _top.GetAllBelow(found);
        Assert.Equal([_shown], found);
        _top.GetAllBelow(found, includeInactive: true);
        Assert.Equal([_hidden, _shown], found);
    }

    [Fact]
    public void All_scenes_are_searched_in_tree_order()
    {
        var other = new Scene("Other");
        Scenes.Add(other);
        Scenes.Active = other;
        var later = new SceneObject("later").Add<Recorder>();
        var found = new List<Recorder>();

        Objects.FindAll(found, includeInactive: true);

        Assert.Equal([_hidden, _shown, later], found);
        Assert.Same(_shown, Objects.Find<Recorder>());
        Assert.Same(_shown, Objects.Find(typeof(Recorder)));
    }
}
