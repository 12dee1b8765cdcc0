/*
 * Tests what is drawn into the blurred background when a popup opens over a page and a guide. Each
 * view's picture has a material named after the view, so the recording device's calls tell which
 * views were drawn.
 */
namespace Korvat.GUIEngine.Tests;

public sealed class PopupBackgroundTests : GuiTest
{
    private readonly RecordingDevice _device;

    public PopupBackgroundTests()
        : this(new()) { }

    private PopupBackgroundTests(RecordingDevice device)
        : base(device)
    {
        _device = device;
        AddPicture(Template<Page>());
        var guide = Template<Guide>();
        // The long animation keeps the guide on screen while it is closing, so the popup opens
        // before it is gone.
        guide.AnimationSeconds = 10;
        AddPicture(guide);
        Template<Popup>().NeedFullscreenPopupBg = true;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_blur_shows_the_page_but_not_the_guide_in_front_of_it(bool isClosing)
    {
        Open<Page>();
        var guide = Open<Guide>();
        var closing = isClosing ? guide.CloseAsync() : Task.CompletedTask;
        Frames();
        Assert.Contains(nameof(Guide), _device.Calls);

        _device.Clear();
        // No frame runs between this call and the checks, so the recorded calls come from opening
        // the popup itself.
        var popup = new TestController<Popup>(new()).ShowAsync(alignZpos: true);

        Assert.Contains(nameof(Page), _device.Calls);
        Assert.DoesNotContain(nameof(Guide), _device.Calls);
        Finish(Task.WhenAll(popup, closing));
    }

    private static void AddPicture(TestView view)
    {
        var shader = new Shader();
        shader.Passes.Add(new());
        var renderer = Box(view.SceneObject, "Picture").Add<SpriteRenderer>();
        renderer.Sprite = new(new(4, 4), new(0, 0, 4, 4));
        renderer.SharedMaterial = new(shader) { Name = view.GetType().Name };
    }
}
