/*
 * Checks where GUIContainer places the entries of a list and what size it reports. Open adds a
 * container to the page template with three entry types of 100 by 100: type 0 stands alone in its
 * row, type 1 goes in pairs and type 2 in as many columns as fit. It then opens a list with one
 * row per number in the string. Corners turns the result into "right,down" pairs that can be
 * compared as text.
 */
using static Korvat.GUIEngine.Components.GUIContainer.ItemCount;

namespace Korvat.GUIEngine.Tests;

public sealed class ContainerTests : ListTest
{
    /// <summary>
    /// A single entry is centred, (250 - 100) / 2 = 75, starts at the margin of 10 and is followed
    /// every 105. Rows with several columns begin at 0 and one gap lower, at 15. Three columns need
    /// 3 × 100 + 2 × 5 = 310 and just fit, whereas 104 has room for one. A vertical height ends
    /// with the last entry, but a horizontal width includes the end margin of 20.
    /// </summary>
    [Theory]
    [InlineData(Direction.Vertical, 250, "0 0 0", "75,10 75,115 75,220", 0, 320)]
    [InlineData(Direction.Horizontal, 250, "0 0 0", "10,450 115,450 220,450", 340, 0)]
    [InlineData(Direction.Vertical, 400, "1 1 1", "0,15 105,15 0,120", 205, 220)]
    [InlineData(Direction.Vertical, 310, "2 2 2 2", "0,15 105,15 210,15 0,120", 310, 220)]
    [InlineData(Direction.Vertical, 104, "2 2", "0,15 0,120", 100, 220)]
    [InlineData(Direction.Vertical, 250, "1 0 1", "0,15 75,120 0,225", 100, 325)]
    public void Entries_are_placed_from_the_top_left(
        Direction direction,
        float width,
        string types,
        string corners,
        float contentWidth,
        float contentHeight
    )
    {
        var container = Open(direction, width, types).Find<GUIContainer>();

        Assert.Equal(corners, Corners(container));
        Assert.Equal((contentWidth, contentHeight), (container.Width, container.Height));
    }

    /// <summary>
    /// The middle entry of three is removed. In the paired layout the third moves up into the free
    /// second column, so one row is left.
    /// </summary>
    [Theory]
    [InlineData(Direction.Vertical, "0 0 0", "75,10 75,115", 0, 215)]
    [InlineData(Direction.Horizontal, "0 0 0", "10,450 115,450", 235, 0)]
    [InlineData(Direction.Vertical, "1 1 1", "0,15 105,15", 205, 115)]
    public void A_removal_closes_the_gap_and_the_other_entries_keep_their_rows(
        Direction direction,
        string types,
        string corners,
        float width,
        float height
    )
    {
        var page = Open(direction, 250, types);
        var container = page.Find<GUIContainer>();

        page.View.List.Remove(1);

        Assert.Equal(corners, Corners(container));
        Assert.Equal((width, height), (container.Width, container.Height));
        // The entries must stay in the order of the rows, so that an index means the same in both.
        Assert.Equal(page.View.List.Select(row => row.OnOk.SceneObject), container.Entries);
    }

    /// <summary>
    /// The shift is the given size plus the gap: 40 + 5 vertically and 20 + 5 horizontally.
    /// Backward pulls the entries from the index on towards the start and shortens the content.
    /// Forward pushes those up to and including the index towards the end, and the length stays.
    /// </summary>
    [Theory]
    [InlineData(Direction.Vertical, MoveDirection.Backward, "75,10 75,70 75,175", 275)]
    [InlineData(Direction.Vertical, MoveDirection.Forward, "75,55 75,160 75,220", 320)]
    [InlineData(Direction.Horizontal, MoveDirection.Backward, "10,450 90,450 195,450", 315)]
    public void Moving_elements_shifts_those_on_one_side_of_an_index(Direction direction, MoveDirection move, string corners, float length)
    {
        var container = Open(direction, 250, "0 0 0").Find<GUIContainer>();

        container.MoveElements(new(0, 0, 20, 40), indexFrom: 1, move);

        // One of the two sizes is 0 here, so the sum is the length along the list.
        Assert.Equal((corners, length), (Corners(container), container.Width + container.Height));
    }

    [Fact]
    public void Entries_scaled_for_a_wide_window_keep_their_gap()
    {
        // Scaled by 1.125, an entry measures 112.5. Two of them and a gap fit into 300 but three
        // do not, and the second starts at 112.5 + 5 = 117.5, so the gap itself is not scaled.
        var template = AddContainer(Box(PageTemplate, "Content", 300, 1000), Direction.Vertical, (100, 100, Multiple));
        (template.NeedToScaleContent, template.maxScale, template.contentDistance) = (true, 1.125f, 5);

        var container = OpenList(0, 0, 0).Find<GUIContainer>();

        Assert.Equal("0,5 117.5,5 0,122.5", Corners(container));
    }

    [Fact]
    public void A_refilled_list_finds_its_entries_by_their_new_types()
    {
        var page = Open(Direction.Vertical, 250, "0 1");
        var container = page.Find<GUIContainer>();
        var old = container.Entries[0];

        // Clearing must also empty the lookup by type, or type 0 would still be found. Type 7 has
        // no template, so its row gets no entry and reports an error.
        page.View.List.Clear();
        page.View.List.Append(1);
        page.View.List.Append(7);

        Assert.False(old.Exists());
        Assert.Equal("Entry(Clone)1", container.FindEntryByType(1)!.Name);
        Assert.Null(container.FindEntryByType(0));
        Assert.Equal("0,15", Corners(container));
        Assert.Equal(["GUIContainer typeIndex error"], TakeErrors());
    }

    /// <summary>The top left corner of each entry, measured right and down from that of the container.</summary>
    private static string Corners(GUIContainer container) =>
        string.Join(
            ' ',
            container.Entries.Select(entry => TopLeft(RectOf(entry)) - TopLeft(container.RectTransform)).Select(at => $"{at.X},{-at.Y}")
        );

    /// <summary>
    /// Y grows upwards, so the top edge is the rectangle's Y plus its height.
    /// </summary>
    private static Vector3 TopLeft(RectTransform rect) => rect.ToWorldPoint(new(rect.Rect.X, rect.Rect.Y + rect.Rect.Height, 0));

    private TestController<Page> Open(Direction direction, float width, string types)
    {
        var container = AddContainer(
            Box(PageTemplate, "Content", width, 1000),
            direction,
            (100, 100, Simple),
            (100, 100, GUIContainer.ItemCount.Double),
            (100, 100, Multiple)
        );
        (container.StartMargin, container.EndMargin, container.contentDistance) = (10, 20, 5);
        // The margins and the gap are set on the template before this call creates the page from
        // it.
        return OpenList(types.Split(' ').Select(int.Parse));
    }
}
