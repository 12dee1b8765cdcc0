/*
 * Checks searches below one object and across scenes, with and without inactive objects. The
 * constructor puts an inactive child before an active one, so a search that wrongly includes
 * inactive objects returns the wrong one first.
 */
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
    public void Inactive_children_are_found_only_on_request(bool isTopActive)
    {
        // The active child must be found in both cases: an inactive top does not hide what lies
        // below it.
        _top.IsActive = isTopActive;
        // The list starts filled, so results that were appended instead of replacing the content
        // would show up twice.
        var found = new List<Script> { _shown };

        Assert.Same(_shown, _top.GetInChildren<Script>());
        Assert.Same(_hidden, _top.GetInChildren<Script>(includeInactive: true));
        Assert.Null(_top.FindInChildren("hidden"));
        Assert.Same(_hidden.SceneObject, _top.FindInChildren("hidden", includeInactive: true));
        _top.GetAllInChildren(found);
        Assert.Equal([_shown], found);
        _top.GetAllInChildren(found, includeInactive: true);
        Assert.Equal([_hidden, _shown], found);
    }

    [Fact]
    public void All_scenes_are_searched_in_tree_order()
    {
        var other = new Scene("Other");
        Scenes.Add(other);
        // New objects go to the active scene, so "later" lands in the second one and is found
        // last.
        Scenes.Active = other;
        var later = new SceneObject("later").Add<Recorder>();
        var found = new List<Recorder>();

        Objects.FindAll(found, includeInactive: true);

        Assert.Equal([_hidden, _shown, later], found);
        Assert.Same(_shown, Objects.Find<Recorder>());
        Assert.Same(_shown, Objects.Find(typeof(Recorder)));
    }
}
