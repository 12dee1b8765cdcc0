namespace Korvat.GUIEngine.Tests;

/// <summary>Base class of list tests. Each entry is a button with a sprite, bound to its row.</summary>
public abstract class ListTest : GuiTest
{
    protected ListTest() => PageTemplate = Template<Page>().SceneObject;

    protected SceneObject PageTemplate { get; }

    protected static GUIContainer AddContainer(
        SceneObject content,
        Direction direction,
        params (float Width, float Height, GUIContainer.ItemCount Type)[] entries
    )
    {
        var container = Bind(content.Add<GUIContainer>(), "", nameof(TestView.List));
        container.direction = direction;
        foreach (var (width, height, type) in entries)
        {
            var entry = Box(content, "Entry", width, height);
            Box(entry, "Sprite").Add<SpriteRenderer>();
            Bind(Tappable<GUIButton>(entry), nameof(TestRow.OnOk), nameof(TestView.List));
            container.EntryTemplates.Add(new() { rectTransform = RectOf(entry), Type = type });
        }
        return container;
    }

    /// <summary>Opens the page and appends one row of each type.</summary>
    protected static TestController<Page> OpenList(params IEnumerable<int> types)
    {
        var page = Open<Page>();
        page.View.List.Clear();
        foreach (var type in types)
            page.View.List.Append(type);
        Frames();
        return page;
    }
}
