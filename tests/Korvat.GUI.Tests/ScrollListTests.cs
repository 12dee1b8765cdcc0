/*
 * Checks dragging, gliding, the wheel, clipping, culling, paging and alignment of the scroll lists
 * by feeding pointer input and reading the content position. AddList builds a template under the
 * page, a test may adjust it, and Open then shows the page, finds the live list and appends
 * entries. Later steps work on that live list in _list, not on the template. Open also logs the
 * list's events in _events, so tests can compare their order.
 */
namespace Korvat.GUIEngine.Tests;

public sealed class ScrollListTests : ListTest
{
    private readonly List<string> _events = [];
    private TestController<Page> _page = null!;
    private GUIScrollListNew _list = null!;

    /// <summary>
    /// Takes Y for a vertical list and X for a horizontal one. Moving towards later entries raises
    /// Y but lowers X, so page 1 of a pager is at -1000.
    /// </summary>
    private float Position => _list.GetScrollablePosition()[_list.IsVertical ? 1 : 0];

    [Theory]
    [InlineData(360, 640)]
    [InlineData(1080, 1920)]
    [InlineData(1280, 720)]
    public void The_content_follows_a_drag_and_glides_as_far_in_every_window(int width, int height)
    {
        Resize(width, height);
        Open(AddList(PageTemplate, Direction.Vertical), 200);

        Drag(new(0, 100), 3, rest: true);
        Frames(30);
        // Three steps of 100 and a rest before the release. The 30 frames in between show that no
        // glide follows.
        Assert.Equal(300, Position, 1f);

        // A momentum of 150 glides for one second, at a third of that speed on average.
        Drag(new(0, 150), 2);
        Frames(70);
        Assert.Equal(600 + 150 * 60 / 3f, Position, 100f);

        // By the same rule a momentum of 900 would glide 18,000 units back, far past the start, so
        // the content has to stop at exactly 0.
        Drag(new(0, -900), 1);
        Frames(130);
        Assert.Equal(0, Position);
    }

    [Fact]
    public void The_content_of_an_enlarged_list_stays_under_the_pointer()
    {
        var template = AddList(PageTemplate, Direction.Vertical);
        template.Transform.LocalScale = new(2, 2, 1);
        Open(template, 10);

        Drag(new(0, 100), 3, rest: true);

        // The pointer travels 300 units, which is 150 in the coordinates of a list scaled by 2.
        Assert.Equal(150, Position, 1f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_glide_covers_the_same_distance_at_every_frame_rate_and_while_paused(int framesPerSecond)
    {
        Open(AddList(PageTemplate, Direction.Vertical), 200);
        // A glide that used scaled time would stand still here.
        Clock.TimeScale = 0;

        Drag(new(0, 150), 2);
        Run(2 * framesPerSecond, 1f / framesPerSecond);

        // Two drag steps of 150 give 300, and the glide adds 150 * 60 / 3 = 3000. The tolerance
        // allows for the different frame lengths.
        Assert.Equal(300 + 3000, Position, 160f);
    }

    [Fact]
    public void The_wheel_scrolls_the_page_from_anywhere_unless_a_popup_covers_it()
    {
        Template<Popup>();
        Open(AddList(PageTemplate, Direction.Vertical), 10);

        Wheel(-2);
        Assert.Equal(480, Position, 0.1f);
        // Outside the viewport, which ends at 500, so the list must take the wheel without being
        // under the pointer.
        Point(0, 900, isDown: false);
        Wheel(-1);
        Assert.Equal(720, Position, 0.1f);
        var popup = Open<Popup>();
        Wheel(-1);
        Point(0, 0, isDown: false);
        Wheel(-1);
        // Neither notch under the popup counts, whether the pointer is off the list or over it.
        Assert.Equal(720, Position, 0.1f);

        Finish(popup.CloseAsync());
        Wheel(-9);
        // Nine notches of 240 would lead to 2880, but ten entries of 200 in a viewport of 1000
        // leave a range of only 1000.
        Assert.Equal(1000, Position);
    }

    [Fact]
    public void Entries_are_clipped_to_the_viewport_from_their_first_frame_and_take_no_taps_outside_it()
    {
        Open(AddList(PageTemplate, Direction.Vertical), 30);
        foreach (var (index, row) in _page.View.List.Index())
            row.OnOk.SetOnClick(_ => _events.Add($"tap {index}"));
        // Drops the append entries logged by Open, so that only taps remain.
        _events.Clear();
        Assert.Equal(new(-500, -500, 500, 500), ClipOf(5));

        Tap(y: -490);
        // Entry 4 reaches from -300 to -500. This point would belong to entry 5, which is clipped
        // there and must not react.
        Tap(y: -510);
        _list.ScrollTo(new(0, 2000, 0));
        _list.Transform.LocalPosition = new(100, 50, 0);
        _list.Transform.LocalScale = new(0.5f, 0.5f, 1);
        Frames();
        // The halved and shifted viewport now ends at y = 300. Ten units below that are 20 inside
        // the list, within entry 10, which starts at the scrolled 2000.
        Tap(x: 100, y: 290);

        Assert.Equal(["tap 4", "tap 10"], _events);
        Assert.Equal(new(-150, -200, 350, 300), ClipOf(5));
    }

    [Fact]
    public void Only_entries_far_outside_the_viewport_are_culled()
    {
        Open(AddList(PageTemplate, Direction.Vertical), 100);

        // Steps of 70 do not divide the entry length of 200, so the viewport edge cuts the entries
        // at varying places. The range ends at 100 * 200 - 1000 = 19,000.
        for (var position = 0; position < 19_000; position += 70)
        {
            _list.ScrollTo(new(0, position, 0));
            var drawn = _list.GUIContainer.Entries.FindAll(entry => !entry.GetInChildren<Renderer>()!.SceneObject.IsCulled);
            // Assert.Subset takes the superset first: entries near the viewport must be among the
            // drawn ones, but further ones may be drawn too.
            Assert.Subset(
                drawn.ToHashSet(),
                _list.GUIContainer.Entries.Where(entry => MathF.Abs(entry.Transform.Position.Y - 100) < 850).ToHashSet()
            );
            // Five entries of 200 are needed to fill the viewport. The upper limit makes sure that
            // distant ones are really culled.
            Assert.InRange(drawn.Count, 5, 12);
        }
    }

    [Theory]
    [InlineData(-20, 0, -100, 0)]
    [InlineData(-5, 20, 0, 100)]
    public void Of_nested_lists_the_one_along_the_drag_takes_it_even_if_the_first_pixel_is_off_course(
        float dx,
        float dy,
        float innerX,
        float outerY
    )
    {
        var outer = AddList(PageTemplate, Direction.Vertical);
        var inner = AddList(outer._guiContainerObject!, Direction.Horizontal);
        inner._guiContainerObject!.Get<GUIContainer>()!.SetDataModelName(nameof(TestView.List));
        Open(outer, 10);
        // Replaces the template with the inner list of the opened page, since only that one
        // receives input.
        inner = _list.GUIContainer.RectTransform.SceneObject.GetInChildren<GUIScrollListNew>()!;

        Point(0, 0, isDown: true);
        // Swaps the axes for the first small move. A drag of (-20, 0) thus begins with (0, -2),
        // which points along the wrong list.
        Point(dy / 10, dx / 10, isDown: true);
        Drag(new(dx, dy), 5, rest: true);

        Assert.Equal(innerX, inner.GetScrollablePosition().X, 0.1f);
        Assert.Equal(outerY, Position, 0.1f);
        var clip = inner.GUIContainer.Entries[0].GetInChildren<Renderer>()!.Overrides.GetVector(ClipRect.MaskId);
        Assert.Equal(500, clip.W, 0.1f);
        // The outer drag lifts the inner viewport to -400..600, and the outer one cuts it at 500.
        // The entry's clip is therefore the overlap, -400..500.
        Assert.Equal(outerY - 500, clip.Y, 0.1f);
    }

    [Theory]
    [InlineData(-10, 40, 0)]
    [InlineData(-10, 60, 1)]
    [InlineData(-100, 2, 1)]
    [InlineData(-100, 7, 1)]
    [InlineData(100, 2, 0)]
    public void A_pager_snaps_to_the_nearest_page_or_after_a_flick_to_the_next(float step, int frames, int page)
    {
        // Pages are 1000 wide. A slow drag of -400 falls back to page 0 and one of -600 goes on to
        // page 1. A fast drag of only -200 also turns the page, while one of -700 still turns just
        // one.
        OpenPager();

        Drag(new(step, 0), frames);
        Frames(30);

        Assert.Equal((-1000 * page, page), (Position, _list.SelectedEntryIndex));
        Assert.Equal($"select {page}", _events[^1]);
    }

    [Fact]
    public void A_flick_within_two_frames_turns_a_page()
    {
        OpenPager();

        Point(0, 0, isDown: true);
        // The whole movement arrives together with the release. At 200 units it is less than half
        // a page, so only its speed can turn the page.
        Point(-200, 0, isDown: false);
        Frames(30);

        Assert.Equal(1, _list.SelectedEntryIndex);
    }

    [Fact]
    public void The_wheel_turns_a_pager_by_one_page_up_to_the_last()
    {
        OpenPager();
        _events.Clear();

        for (var i = 0; i < 3; i++)
            Wheel(-1);

        // The third notch finds the last page already selected and must not announce it again.
        Assert.Equal(["select 1", "select 2"], _events);
        Assert.Equal(-2000, Position);
    }

    [Fact]
    public void Appends_and_removals_announce_the_selection_down_to_an_empty_list()
    {
        OpenPager();

        _page.View.List.Remove(2);
        // Page 0 was selected, but removing the last of three pages selects the new last one, at
        // -1000.
        Assert.Equal(-1000, Position);
        _page.View.List.Remove(0);
        _page.View.List.Remove(0);

        // Index 0 is announced again after a removal because another entry has taken that place.
        // The final removal has no selection to announce.
        Assert.Equal(["append", "append", "select 0", "append", "remove 2", "select 1", "remove 0", "select 0", "remove 0"], _events);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Scrolling_to_an_entry_moves_the_knob_along(bool isAnimated)
    {
        var template = AddList(PageTemplate, Direction.Vertical);
        template.AnimatedAutoScrollEnable = isAnimated;
        template.SliderTransform = RectOf(Box(template.SceneObject, "Knob", 20, 200));
        Open(template, 50);

        _list.ScrollToRecordY(23);
        // Gives the animated variant time to arrive, so both variants can be held to the same
        // result.
        Frames(65);

        Assert.Equal(4500, Position);
        // 4500 is half of the range 50 * 200 - 1000 = 9000, so the knob belongs in the middle of
        // its track.
        Assert.Equal(0, _list.SliderTransform!.LocalPosition.Y, 0.01f);
        _page.View.List.Clear();
        Frames();
        // An empty list has nothing to scroll, so the knob disappears and the position returns to
        // 0.
        Assert.Equal((0, false), (Position, _list.SliderTransform.SceneObject.IsActive));
    }

    [Theory]
    [InlineData(HorizontalAlignment.Center, 300)]
    [InlineData(HorizontalAlignment.Right, 100)]
    [InlineData(HorizontalAlignment.None, 0)]
    public void A_row_that_fits_is_aligned_and_takes_no_drag(HorizontalAlignment alignment, float x)
    {
        var template = AddList(PageTemplate, Direction.Horizontal);
        template.AlignmentX = alignment;
        Open(template, 2);

        Drag(new(50, 0), 3);

        // Two entries take 400 of 1000 units, and centring puts half of the free 600 in front of
        // them. The drag of 150 must leave no trace.
        Assert.Equal(x, Position);
    }

    [Fact]
    public void A_list_across_the_window_adapts_its_range_to_a_resize()
    {
        var template = AddList(PageTemplate, Direction.Horizontal);
        template.RectTransform.Stretch();
        Open(template, 10);
        _list.ScrollToRecordX(9);
        Assert.Equal(1370.25f - 2000, Position, 0.01f);

        Resize(960, 960);

        // In a square window the list is 2436 units wide and its 2000 units of entries fit. The
        // old offset of -629.75 must give way to centring.
        Assert.Equal((2436 - 2000) / 2f, Position, 0.01f);
    }

    [Theory]
    [InlineData(GUIScrollListContent.Type.multiplePerRow, -375, -125, 125, 375, -375)]
    [InlineData(GUIScrollListContent.Type.doublePerRow, -125, 125, -125, 125, -125)]
    public void The_older_list_centres_its_rows_and_scrolls(GUIScrollListContent.Type type, params int[] xs)
    {
        var template = Bind(Box(PageTemplate, "Older", 1000, 400).Add<GUIScrollList>(), "", nameof(TestView.List));
        template.container = RectOf(Box(template.SceneObject, "Content", 1000, 400));
        template.EntryTemplates.Add(Box(template.container.SceneObject, "Entry", 200, 250).Add<GUIScrollListContent>());
        template.EntryTemplates[0]!.ContentType = type;
        (template.contentDistance, template.IsStretched) = (50, true);
        var page = OpenList(new int[6]);
        var list = page.Find<GUIScrollList>();

        // Five entries remain, so the last one stands alone in its row and has to start at the
        // row's left end again.
        page.View.List.Remove(0);
        Drag(new(0, 30), 5, rest: true);

        Assert.Equal(xs, list.Entries.Select(entry => (int)entry.Transform.LocalPosition.X));
        Assert.Equal(150, list.container.LocalPosition.Y, 0.1f);

        // Taken before the move, because MoveElements changes the entries in place.
        var (heights, range) = (list.Entries.ConvertAll(entry => entry.Transform.LocalPosition.Y), list.maxContainerPos);
        list.MoveElements(new(0, 0, 200, 100), indexFrom: 3, MoveDirection.Backward);
        // Entries from index 3 on move up by the height of 100 plus the distance of 50, and the
        // range shrinks by the same 150.
        Assert.Equal([0, 0, 0, 150, 150], list.Entries.Select((entry, i) => entry.Transform.LocalPosition.Y - heights[i]));
        Assert.Equal(range - 150, list.maxContainerPos);
    }

    /// <summary>A viewport of 1000 by 1000 units whose entries are 200 units long.</summary>
    private static GUIScrollListNew AddList(SceneObject parent, Direction direction, float entryLength = 200)
    {
        var viewport = Box(parent, "Viewport", 1000, 1000);
        viewport.Add<MaskComponent>();
        var list = viewport.Add<GUIScrollListNew>();
        list.Direction = direction;
        list._guiContainerObject = Box(viewport, "Content");
        RectOf(list._guiContainerObject).Stretch();
        // The entry length applies along the scrolling direction, and across it an entry fills the
        // viewport.
        var (width, height) = direction == Direction.Vertical ? (1000, entryLength) : (entryLength, 1000f);
        AddContainer(list._guiContainerObject, direction, (width, height, GUIContainer.ItemCount.Simple));
        return list;
    }

    /// <summary>
    /// The limits come as left, bottom, right and top, and they follow the list's position and
    /// scale.
    /// </summary>
    private Vector4 ClipOf(int index) => _list.GUIContainer.Entries[index].GetInChildren<Renderer>()!.Overrides.GetVector(ClipRect.MaskId);

    private void OpenPager()
    {
        var template = AddList(PageTemplate, Direction.Horizontal, entryLength: 1000);
        // A snap target together with entries as long as the viewport turns the list into a pager
        // with one entry per page.
        template.snapScrollingTo = template.SceneObject;
        Open(template, 3);
    }

    private void Open(GUIScrollListNew template, int entries)
    {
        // The opened page holds a copy of the template, which is found again by this name, so it
        // has to be set before OpenList.
        template.Name = "List";
        _page = OpenList();
        _list = _page.GetSceneObjectByName("List")!.Get<GUIScrollListNew>()!;
        // The listeners must be attached before the loop, or the first appends and selections
        // would be missing from _events.
        _list.OnAppend.AddListener(() => _events.Add("append"));
        _list.OnRemove.AddListener(index => _events.Add($"remove {index}"));
        _list.OnSelectionChange.AddListener(index => _events.Add($"select {index}"));
        for (var i = 0; i < entries; i++)
            _page.View.List.Append();
        Point(0, 0, isDown: false);
    }

    private void Wheel(float notches)
    {
        // A negative value moves towards later entries. The frames afterwards let the movement
        // settle before a test reads the position.
        Once(input => input with { Wheel = notches });
        Frames(40);
    }
}
