/*
 * Drives screen controllers against one shared Manager and checks how screens stack, share
 * background layers, close, answer their openers and react to the back key. The constructor
 * registers the templates, a test adjusts them before opening anything, and Open or a hand-made
 * controller then shows a screen. Finish runs a task to its end, while Frames, Tap and PressBack
 * move the game on step by step. Results are read from controller depths, Layers and
 * Manager.OpenAllGUIs. A smaller Z is nearer to the camera, and aligned screens lie 30 units
 * apart, starting at -30.
 */
using Korvat.Core;

namespace Korvat.GUIEngine.Tests;

public sealed class ScreenStackTests : GuiTest
{
    private readonly Page _page;
    private readonly Popup _popup;

    public ScreenStackTests()
    {
        _page = Template<Page>();
        _page.NeedFullscreenBg = true;
        _popup = Template<Popup>();
        _popup.NeedFullscreenPopupBg = true;
        // Tap without arguments has to hit this button, and the binding lets a test attach its
        // click handler through Row.OnOk.
        Bind(Tappable<GUIButton>(Box(_popup.SceneObject, "Ok")), nameof(TestRow.OnOk));
        Template<Message>();
    }

    /// <summary>
    /// A null depth means that the layer is inactive, so one comparison covers both visibility and
    /// position. The values are read anew on each access.
    /// </summary>
    private (bool Background, float? Blur, float? Eater) Layers =>
        (Manager.FullscreenBg!.IsActive, DepthIfActive(Manager.FullscreenPopupBg!), DepthIfActive(Manager.InputEater!));

    [Fact]
    public void Screens_stack_towards_the_camera_and_the_shared_layers_follow_the_topmost_that_needs_them()
    {
        var (page, popup, message) = (Open<Page>(), Open<Popup>(), Open<Message>());
        Assert.Equal([-30, -60, -90], [page.Depth, popup.Depth, message.Depth]);
        // The blur stays at the popup's -60 because the message asks for none, while the input
        // eater moves up to the topmost screen at -90.
        Assert.Equal((true, -60, -90), Layers);

        Finish(message.CloseAsync());
        Assert.Equal((true, -60, -60), Layers);
        Assert.Equal((0, 2), (page.Reactivations, popup.Reactivations));

        Finish(popup.CloseAsync());
        Assert.Equal((true, null, -30), Layers);
        // Without alignment the popup lands at the page's own depth instead of one step in front
        // at -60.
        Assert.Equal(-30, Open<Popup>(alignZpos: false).Depth);

        Finish(Manager.CloseAllScreens());
        Frames(2);
        Assert.Equal((false, null, null), Layers);
        Assert.Empty(Manager.SafeArea.Children);
        // The depth starts over at -30 once nothing is open, so closed screens leave no offset
        // behind.
        Assert.Equal(-30, Open<Page>().Depth);
    }

    [Fact]
    public void A_screen_opens_in_front_even_after_a_lower_one_has_closed()
    {
        var (page, popup) = (Open<Page>(), Open<Popup>());
        Finish(page.CloseAsync());

        // Only the popup at -60 is left. A depth computed from the number of open screens would
        // give -60 again and put both at the same place.
        Assert.True(Open<Message>().Depth < popup.Depth);
    }

    [Fact]
    public void A_closed_screen_is_hidden_before_it_is_destroyed()
    {
        var page = Open<Page>();
        // Starts as true so that the test also fails if ScreenClosed is never raised.
        var isVisible = true;
        Manager.ScreenClosed.AddListener(view => isVisible = view.IsActive());

        Finish(page.CloseAsync());
        Assert.False(isVisible);
    }

    /// <summary>Requests can be blocked until the player closes the message, so other screens must not cover it.</summary>
    [Fact]
    public void A_message_stays_in_front_of_a_screen_that_opens_later()
    {
        var message = Open<Message>();
        var popup = Open<Popup>();

        // The message opened first, yet it ends one step in front of the popup because
        // Message.StaysInFront is true.
        Assert.Equal((-60, -90), (popup.Depth, message.Depth));
        Assert.Equal((false, -60, -90), Layers);
        // The back key takes the message, being in front, although the popup was opened last.
        PressBack();
        Assert.Same(popup.View, Manager.ActualGuiScreen);
    }

    [Fact]
    public void A_screen_opens_in_front_of_one_that_is_still_animating_in()
    {
        _popup.AnimationSeconds = 0.5f;
        var popup = new TestController<Popup>(new());
        // Not finished here, so the half-second show animation is still running when the message
        // opens.
        var opening = popup.ShowAsync(alignZpos: true);

        var message = Open<Message>();

        Assert.False(opening.IsCompleted);
        Finish(opening);
        Assert.Equal([-30, -60], [popup.Depth, message.Depth]);
    }

    [Fact]
    public void A_hidden_screen_stays_hidden_when_others_open_and_a_tooltip_brings_no_background()
    {
        _page.NeedFullscreenBg = false;
        _popup.IsTooltip = true;
        var page = Open<Page>();
        page.SetActive(false);

        Open<Popup>();

        Assert.False(page.IsActive());
        // The popup template still asks for a blur, but as a tooltip it gets none. The input eater
        // follows it all the same.
        Assert.Equal((false, null, -60), Layers);
    }

    /// <summary>Activating the screen would briefly show its old content and play its entrance sounds again.</summary>
    [Fact]
    public void A_hidden_screen_stays_hidden_while_it_closes()
    {
        _page.AnimationSeconds = 1;
        var page = Open<Page>();
        var view = page.View;
        page.SetActive(false);

        var closing = page.CloseAsync();

        // Checked before Finish drives the close to its end, as a brief activation in between
        // would otherwise go unnoticed.
        Assert.False(view.IsActive());
        Finish(closing);
        Assert.Empty(Manager.OpenAllGUIs);
    }

    [Fact]
    public void A_screen_listens_until_its_hide_animation_has_ended()
    {
        _popup.AnimationSeconds = 0.5f;
        var changed = new Dispatch();
        var screen = new ListeningController(changed);
        Finish(screen.ShowAsync(alignZpos: true));

        var closing = screen.CloseAsync();
        changed.Raise();
        Finish(closing);
        changed.Raise();

        // The first Raise falls into the hide animation and counts, the second comes after the
        // close and does not. Unsubscribing too early would give 0, and not at all 2.
        Assert.Equal(1, screen.Calls);
    }

    [Fact]
    public void A_screen_that_fails_to_initialize_is_closed()
    {
        Assert.Throws<InvalidOperationException>(() => Finish(new FailingController().ShowAsync(alignZpos: true)));

        Assert.Empty(Manager.OpenAllGUIs);
        // Page does not allow several instances, so this also shows that the failed attempt no
        // longer occupies the class.
        Assert.NotNull(Open<Page>().View);
    }

    [Fact]
    public void An_open_class_is_not_shown_again_unless_it_allows_that()
    {
        Open<Popup>();
        Open<Message>();

        Assert.Null(Open<Popup>().View);
        Assert.NotNull(Open<Message>().View);
        // One popup and two messages, since the refused popup leaves no entry.
        Assert.Equal(3, Manager.OpenAllGUIs.Count);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void Openers_of_one_popup_class_get_their_views_and_responses_in_turn(float animationSeconds)
    {
        _popup.AnimationSeconds = animationSeconds;
        TestController<Popup>[] openers = [new(new()), new(new()), new(new())];
        // ToArray makes all three calls now. Select alone is lazy and would start each opener only
        // when its response is read.
        var responses = openers.Select(opener => opener.WaitForResponse()).ToArray();

        foreach (var (turn, opener) in openers.Index())
        {
            Frames(30);
            Assert.Same(opener, Assert.Single(Manager.OpenAllGUIs).Controller);
            // Only the middle opener answers true, so a response delivered to the wrong opener
            // shows up as a wrong value.
            opener.Row.OnOk.SetOnClick(_ => opener.Respond(turn == 1));
            Tap();
            Assert.Equal(turn == 1, Finish(responses[turn]));
            // The next opener gets its turn only after this close, which is why the loop must not
            // skip it.
            Finish(opener.CloseAsync());
        }

        Assert.Equal((false, null, null), Layers);
    }

    [Fact]
    public void Waiting_for_a_screen_that_is_still_animating_in_does_not_show_it_again()
    {
        _popup.AnimationSeconds = 0.1f;
        var popup = new TestController<Popup>(new());
        popup.Show(alignZpos: true);
        var response = popup.WaitForResponse();
        Frames(20);

        PressBack();
        Frames(30);

        // Closing with the back key completes the wait with true. A second showing would leave a
        // popup in OpenAllGUIs.
        Assert.True(Finish(response));
        Assert.Empty(Manager.OpenAllGUIs);
    }

    [Fact]
    public void An_opener_that_is_closed_while_it_waits_for_its_turn_never_shows()
    {
        var first = Open<Popup>();
        var second = new TestController<Popup>(new());
        // The class is taken by the first popup, so this opener is queued and has no view yet when
        // it is closed.
        var response = second.WaitForResponse();

        Finish(second.CloseAsync());
        Finish(first.CloseAsync());

        Assert.True(Finish(response));
        Assert.Null(Manager.ActualGuiScreen);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void A_screen_that_closes_in_its_own_click_responds_once_and_leaves_the_input_on(float animationSeconds)
    {
        _popup.AnimationSeconds = animationSeconds;
        // Lies on the page behind the popup, at a height where the popup has no button, to reveal
        // taps that pass through.
        Bind(Tappable<GUIButton>(Box(_page.SceneObject, "Behind", y: 500)), nameof(TestRow.OnOk));
        var clicks = new List<string>();
        Open<Page>().Row.OnOk.SetOnClick(_ => clicks.Add("page"));
        var popup = Open<Popup>();
        var response = popup.WaitForResponse();
        popup.Row.OnOk.SetOnClick(_ =>
        {
            clicks.Add("popup");
            popup.Close();
        });

        Tap(y: 500);
        Tap();
        // With an animation this tap meets a popup that is already closing, and it must not add a
        // second "popup" entry.
        Tap();
        Assert.True(Finish(response));
        Finish(popup.CloseAsync());
        // The same spot that was blocked before must reach the page again once the popup is gone.
        Tap(y: 500);

        Assert.Equal(["popup", "page"], clicks);
        Assert.False(popup.View.Exists());
        Assert.Equal(-60, Open<Popup>().Depth);
    }

    [Fact]
    public void The_back_key_closes_the_topmost_screen_while_it_is_enabled()
    {
        var page = Open<Page>();
        Open<Popup>();

        PressBack();
        Assert.Same(page.View, Manager.ActualGuiScreen);
        Manager.BackButtonEnabled = false;
        PressBack();
        Assert.Same(page.View, Manager.ActualGuiScreen);
        Manager.BackButtonEnabled = true;
        PressBack();
        // Nothing is open any more, so this press has to pass without an error.
        PressBack();
        Assert.Null(Manager.ActualGuiScreen);
    }

    [Fact]
    public void A_view_destroyed_from_outside_no_longer_blocks_its_class()
    {
        // Destroying the object bypasses the controller's close, so the manager has to notice by
        // itself that the view is gone.
        Objects.Destroy(Open<Popup>().View.SceneObject);

        Assert.NotNull(Open<Popup>().View);
    }

    [Fact]
    public void A_view_without_a_template_fails_with_its_name()
    {
        // The constructor registers templates for Page, Popup and Message, but none for TestView
        // itself.
        var exception = Assert.Throws<InvalidOperationException>(() => Open<TestView>());

        Assert.Contains(nameof(TestView), exception.Message);
        Assert.Empty(Manager.OpenAllGUIs);
    }

    [Fact]
    public void The_blur_is_captured_at_a_quarter_of_the_current_window_size()
    {
        Resize(1080, 2340);
        // Makes a first capture at the old size, so a texture that is kept and reused would fail
        // the check below.
        Finish(Open<Popup>().CloseAsync());
        Resize(400, 600);
        Open<Popup>();

        var image = Manager.FullscreenPopupBg!.SceneObject.Get<MeshRenderer>()!.Material!.MainTexture!;
        Assert.Equal((100, 150), (image.Width, image.Height));
        // The width in units follows the window's shape: 2436 * 400 / 600 = 1624.
        Assert.Equal(1624, Manager.FullscreenPopupBg.Transform.LocalScale.X, 0.01f);
    }

    [Fact]
    public void The_blur_is_captured_again_when_the_window_is_resized_under_a_popup()
    {
        Open<Popup>();

        Resize(800, 400);

        var image = Manager.FullscreenPopupBg!.SceneObject.Get<MeshRenderer>()!.Material!.MainTexture!;
        Assert.Equal((200, 100), (image.Width, image.Height));
        // A popup left culled after the new capture would be open but invisible.
        Assert.False(Manager.ActualGuiScreen!.SceneObject.IsCulled);
    }

    private static float? DepthIfActive(Component layer) => layer.SceneObject.IsActive ? layer.Transform.Position.Z : null;

    private sealed class ListeningController(Dispatch changed) : GUIScreenController<TestModel, Popup>(new())
    {
        public int Calls { get; private set; }

        /// <summary>
        /// Subscribes while the screen is being shown. Calls then tells how many raises arrived
        /// while the subscription lasted.
        /// </summary>
        protected override void InitializeEx() => Listen(changed, () => Calls++);
    }

    private sealed class FailingController() : GUIScreenController<TestModel, Page>(new())
    {
        protected override void InitializeEx() => throw new InvalidOperationException();
    }
}
