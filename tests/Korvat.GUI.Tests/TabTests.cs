/*
 * Checks how a tab screen swaps its pages: their order of opening and closing, button highlights,
 * blocked input, depth and recovery from a failing page. The constructor shows a Host, and tests
 * call Host.Change, which hands the Host's view and model to its GuiTabChanger. Host and pages
 * share one Journal, in which First and Second note "+" when they initialize and "-" when they are
 * destroyed. First lives in a GUITab, while Second and Third bring a screen of their own. A change
 * is finished at once or left running to see what happens in between.
 */
namespace Korvat.GUIEngine.Tests;

public sealed class TabTests : GuiTest
{
    private readonly Journal _journal = [];
    private readonly Host _host;

    public TabTests()
    {
        var template = Template<TestView>();
        Bind(Box(template.SceneObject, "FirstButton").Add<GUIButton>(), nameof(TestRow.OnOk));
        // Bound to the row of the second model, so that both buttons have an OnOk of their own and
        // can be highlighted separately.
        Bind(Box(template.SceneObject, "SecondButton").Add<GUIButton>(), nameof(TestRow.OnOk), nameof(TestView.List));
        Template<GUITab>();
        Template<Page>();
        Template<Popup>();
        Finish((_host = new(_journal)).ShowAsync(true));
    }

    /// <summary>
    /// Builds a new array on each access, so a stored result stays a snapshot to compare with
    /// later.
    /// </summary>
    private ButtonState[] Buttons =>
        [.. new[] { "FirstButton", "SecondButton" }.Select(name => _host.GetSceneObjectByName(name)!.Get<GUIButton>()!.State)];

    [Fact]
    public void Changing_pages_highlights_their_buttons_and_closes_each_page_once()
    {
        Assert.True(Finish(_host.Change<First>()));
        // The page is already open, so nothing changes, and the journal below shows no second
        // "+First".
        Assert.False(Finish(_host.Change<First>()));
        Assert.Equal([ButtonState.Selected, ButtonState.Normal], Buttons);

        Assert.True(Finish(_host.Change<Second>()));
        Assert.Equal([ButtonState.Normal, ButtonState.Selected], Buttons);
        Finish(_host.CloseAsync());

        // The new page initializes before the old one is destroyed. Closing the host then also
        // ends the page that is still open.
        Assert.Equal(["+First", "+Second", "-First", "-Second"], _journal);
        Assert.Empty(Manager.OpenAllGUIs);
    }

    [Fact]
    public void Input_and_further_changes_are_blocked_during_a_change()
    {
        // Keeps the change to Second running while the following lines try to interfere.
        Template<Page>().AnimationSeconds = 0.1f;
        var change = _host.Change<Second>();

        Assert.True(Manager.AllInputEater!.SceneObject.IsActive);
        Assert.False(Finish(_host.Change<First>()));
        var view = Manager.Get<TestView>()!;
        Assert.True(Finish(new GUITabChanger().ChangeTab<First>(view.Transform, _journal, view)));
        // The other changer has finished its own change, but the first is still running. The end
        // of one must not release input that another still blocks.
        Assert.True(Manager.AllInputEater.SceneObject.IsActive);
        Assert.True(Finish(change));
        Assert.False(Manager.AllInputEater.SceneObject.IsActive);
    }

    [Fact]
    public void A_page_stays_visible_until_the_next_one_is_shown()
    {
        Template<Page>().AnimationSeconds = 0.1f;
        Finish(_host.Change<First>());
        // Taken before the change, because ActualTab does not stay on First.
        var first = _host.GuiTabChanger.ActualTab!;

        var change = _host.Change<Second>();
        Frames(2);

        Assert.True(first.IsActive());
        Finish(change);
        Assert.False(first.IsActive());
    }

    [Fact]
    public void A_popup_that_opens_before_the_page_stays_in_front_of_it()
    {
        Finish(_host.Change<First>());
        var popup = Open<Popup>();

        Finish(_host.Change<Second>());

        Assert.Same(popup.View, Manager.ActualGuiScreen);
        // Second opened after the popup and would normally come in front, but a page has to stay
        // behind popups that are already open.
        Assert.True(popup.Depth < Manager.Get<Page>()!.Transform.Position.Z);
    }

    /// <summary>A run that starts during a change must not find the new page open.</summary>
    [Fact]
    public void Closing_the_page_during_a_change_closes_the_new_one_too()
    {
        Template<Page>().AnimationSeconds = 0.1f;
        Finish(_host.Change<First>());
        var change = _host.Change<Second>();

        Finish(_host.GuiTabChanger.CloseActualTabAsync());

        // Closing waits for the running change instead of overtaking it, so both pages end up in
        // the journal.
        Assert.True(change.IsCompleted);
        Assert.Equal(["+First", "+Second", "-First", "-Second"], _journal);
        Assert.Null(_host.GuiTabChanger.ActualTab);
    }

    /// <summary>If each page change moved the pages forward, they would eventually pass the camera and disappear.</summary>
    [Fact]
    public void Pages_stay_at_the_same_depth_however_often_they_are_changed_and_closed()
    {
        for (var visit = 0; visit < 3; visit++)
        {
            Finish(_host.Change<Second>());
            // The host is at -30 and its page one step in front. If each change added a step,
            // Third would already be at -90.
            Assert.Equal(-60, Manager.GetFrontDepth());
            Finish(_host.Change<Third>());
            Assert.Equal(-60, Manager.GetFrontDepth());
            Finish(_host.GuiTabChanger.CloseActualTabAsync());
            Assert.Equal(-30, Manager.GetFrontDepth());
        }
    }

    [Theory]
    [InlineData(nameof(First))]
    [InlineData(nameof(Second))]
    public void A_page_that_fails_to_initialize_is_closed_and_the_previous_one_stays(string failing)
    {
        Finish(failing == nameof(First) ? _host.Change<Second>() : _host.Change<First>());
        var (previous, buttons) = (_host.GuiTabChanger.ActualTab!, Buttons);
        // Set only now, since the previous page has to open without an error.
        _journal.Fails = true;

        Assert.False(Finish(failing == nameof(First) ? _host.Change<First>() : _host.Change<Second>()));

        // The failure is logged and reported as false instead of being thrown to the caller.
        Assert.StartsWith("An error occured while changing tab: ", Assert.Single(TakeErrors()));
        Assert.True(previous.IsActive());
        Assert.Same(previous, Manager.OpenAllGUIs[^1].Controller);
        // Both highlights must be as before, so a failed change may not leave the new button
        // selected.
        Assert.Equal(buttons, Buttons);
        Assert.False(Manager.AllInputEater!.SceneObject.IsActive);
    }

    public sealed class Journal : List<string>, IGUIModel
    {
        public bool Fails { get; set; }

        public Task Note(string entry)
        {
            // The exception is thrown before Add runs, so a failed start leaves no entry, and "-"
            // entries are still written. The method is not async, so the exception leaves
            // InitializeEx directly instead of being stored in a task that nobody awaits.
            Add(Fails && entry[0] == '+' ? throw new InvalidOperationException() : entry);
            return Task.CompletedTask;
        }
    }

    public sealed class Host(Journal model) : GUITabScreenController<Journal, TestView>(model)
    {
        public Task<bool> Change<C>()
            where C : IGUIController => GuiTabChanger.ChangeTab<C>(_gui.Transform, Model, _gui);

        /// <summary>
        /// Links page types to the buttons that show them as selected. Third has no entry and so no
        /// button.
        /// </summary>
        protected override void InitializeEx() =>
            _gui.ScreenHighlightedButtons = new() { [typeof(First)] = _gui.Fields.DataRow.OnOk, [typeof(Second)] = _gui.List.DataRow.OnOk };
    }

    public sealed class First(Journal model) : GUITabController<Journal, GUITab>(model)
    {
        public override Task Destroy() => Model.Note("-First");

        protected override void InitializeEx() => Model.Note("+First");
    }

    public sealed class Second(Journal model) : GUITabScreenController<Journal, Page>(model)
    {
        public override Task Destroy() => Model.Note("-Second");

        protected override void InitializeEx() => Model.Note("+Second");
    }

    public sealed class Third(Journal model) : GUITabScreenController<Journal, Popup>(model)
    {
        /// <summary>
        /// Writes nothing, which keeps Third usable where only the depth matters.
        /// </summary>
        protected override void InitializeEx() { }
    }
}
