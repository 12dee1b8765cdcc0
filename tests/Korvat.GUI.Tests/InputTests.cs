/*
 * Tests which control receives a tap, a right click, Enter or a press, and when input is ignored.
 * The page has a 600 wide control named Behind with a 200 wide button in front of it, so x = 0 or
 * 50 hits the button and x = 250 hits Behind. A listener on the manager collects the names of
 * tapped components in order, and most tests compare that list. The class is itself the input
 * validator, which some tests install to refuse buttons or to supply a highlighted point.
 */
namespace Korvat.GUIEngine.Tests;

public sealed class InputTests : GuiTest, IInputValidator
{
    private readonly TestController<Page> _page;
    private readonly GUIButton _button;
    private readonly List<string> _taps = [];

    public InputTests()
    {
        var template = Template<Page>().SceneObject;
        Tappable<GUIInputComponent>(Box(template, "Behind", width: 600));
        var button = Bind(Tappable<GUIButton>(Box(template, "Button")), nameof(TestRow.OnOk));
        button.NeedPushAnimation = true;
        // General and selected share one object, so the tests can tell these two states apart by
        // State alone.
        button.goGeneral = button.goSelected = Box(button.SceneObject, "On");
        button.goDisabled = Box(button.SceneObject, "Off");
        _page = Open<Page>();
        _button = _page.Find<GUIButton>();
        Manager.OnComponentTapped.AddListener(tapped => _taps.Add(tapped.Name));
    }

    public Vector3? HighlightedPoint { get; private set; }

    public bool ValidateOnTap(IInputComponent component) => component is not GUIButton;

    /// <summary>
    /// The limit grows with the window height: 26 of 1920 pixels is too far, and so is 13 of 960,
    /// the same share. Both axes and both directions count.
    /// </summary>
    [Theory]
    [InlineData(1920, 25, 25, true)]
    [InlineData(1920, 26, 0, false)]
    [InlineData(1920, 0, -26, false)]
    [InlineData(960, 13, 0, false)]
    public void A_press_that_moves_past_the_threshold_is_no_tap(int height, float dx, float dy, bool isTap)
    {
        Resize(1080, height);
        Point(0, 0, isDown: true);
        // The pointer returns to the start before the release, so a press that once went too far
        // must stay cancelled.
        Once(input => input with { Pointer = input.Pointer + new Vector2(dx, dy) });
        Point(0, 0, isDown: false);

        Assert.Equal(isTap, _taps is ["Button"]);
        Assert.Equal(Vector3.Zero, _button.Transform.LocalPosition);
    }

    [Fact]
    public void A_tap_goes_to_the_frontmost_target_that_is_allowed_and_visible()
    {
        Tap();
        Tap(x: 250);
        // The pointer is still at x = 250, so the right click adds the second Behind to the list.
        Once(input => input with { Secondary = true });
        Manager.GetInputMgr().Validator = this;
        // The validator refuses the button, so the tap falls through to Behind.
        Tap(x: 50);
        Manager.GetInputMgr().Validator = null;
        _button.Transform.LocalScale = Vector3.Zero;
        // This point is above both controls, and a button scaled to zero must not catch it either.
        Tap(y: 500);
        Manager.SetAllInputEnabled(false);
        Tap(x: 50);
        Manager.GetInputMgr().Disable();
        // With the input manager disabled this tap adds nothing to the list.
        Tap();

        Assert.Equal(["Button", "Behind", "Behind", "Behind", "Eater", "AllEater"], _taps);
    }

    [Fact]
    public void A_control_takes_taps_as_soon_as_it_is_visible()
    {
        _button.Transform.Parent!.SceneObject.Add<GUIEntrance>().Duration = 2;

        // The first tap comes after 0.4 seconds and the second after about 0.6, well before the
        // entrance of 2 seconds is over.
        Frames(24);
        Tap();
        Frames(10);
        Tap();

        Assert.Equal(["Eater", "Button"], _taps);
    }

    /// <param name="stall">The length of the frame after the first click, in seconds.</param>
    /// <param name="frames">The number of frames between that frame and the second click.</param>
    /// <param name="x">The x position of the second click; the first one is at 0. If null, the test presses Enter instead of clicking.</param>
    [Theory]
    [InlineData(Step, 4, 0, "Button Close")]
    [InlineData(Step, 20, 0, "Button Close")]
    [InlineData(1, 4, 0, "Button Close")]
    [InlineData(Step, 4, 250, "Button Eater Close Behind")]
    [InlineData(Step, 25, 0, "Button Close Button Close")]
    [InlineData(Step, 4, null, "Button Close")]
    [InlineData(Step, 25, null, "Button Close Button Close")]
    public void The_second_click_of_a_double_click_does_not_press_what_the_first_one_opened_or_uncovered(
        float stall,
        int frames,
        int? x,
        string taps
    )
    {
        var template = Template<Popup>().SceneObject;
        template.Add<GUIEntrance>().Duration = 0.1f;
        Bind(Tappable<GUIButton>(Box(template, "Close")), nameof(TestRow.OnOk)).IsMain = _button.IsMain = true;
        _page.Row.OnOk.SetOnClickTask(async _ =>
        {
            var popup = new TestController<Popup>(new());
            await popup.ShowAsync(alignZpos: true);
            popup.Row.OnOk.SetOnClickTask(popup.OnClose);
        });

        // The first round opens the popup and the second closes it, so both an opened and an
        // uncovered button are tried. The 40 frames at the end keep the rounds from being taken
        // for one double click.
        for (var i = 0; i < 2; i++)
        {
            Press(0);
            Run(1, stall);
            Frames(frames);
            Press(x ?? 0);
            Frames(40);
        }

        Assert.Equal(taps, string.Join(' ', _taps));

        void Press(int place)
        {
            if (x is null)
                PressEnter();
            else
                Tap(place);
        }
    }

    [Fact]
    public void Enter_presses_the_main_button_once_unless_it_is_covered_or_still_appearing()
    {
        PressEnter();
        Assert.Empty(_taps);

        _button.IsMain = true;
        // The key is reported in ten frames in a row, yet it must press just once.
        Input = Input with { KeysDown = [KeyCode.Return] };
        Frames(10);
        Input = Input with { KeysDown = [] };
        Assert.Equal(["Button"], _taps);

        Template<Popup>();
        var popup = Open<Popup>();
        // The popup covers the button here, and the entrance added below makes it appear anew, so
        // neither Enter adds a tap.
        PressEnter();
        Finish(popup.CloseAsync());
        _button.Transform.Parent!.SceneObject.Add<GUIEntrance>();
        PressEnter();
        Assert.Equal(["Button"], _taps);

        Frames(20);
        PressEnter();
        Assert.Equal(["Button", "Button"], _taps);
    }

    [Fact]
    public void Enter_presses_what_is_highlighted_rather_than_the_main_button()
    {
        _button.IsMain = true;
        Manager.GetInputMgr().Validator = this;
        // Only Behind lies under this point; the main button ends at x = 100.
        HighlightedPoint = new(250, 0, 0);

        PressEnter();

        Assert.Equal(["Behind"], _taps);
    }

    [Fact]
    public void A_button_ignores_the_pointer_while_its_click_runs_and_recovers_from_its_failure()
    {
        var (work, clicks) = (new Completion(), 0);
        _page.Row.OnOk.SetOnClick(_ => clicks++);
        _page.Row.OnOk.SetOnClickTask(_ => work.Task);
        Point(0, 0, isDown: true);
        Assert.Equal(GUIButton.PUSH_OFFSET, _button.Transform.LocalPosition);
        Point(0, 0, isDown: false);

        // The first click is still waiting for its task, so this tap neither counts nor pushes the
        // button in.
        Tap();
        Point(0, 0, isDown: true);
        Assert.Equal((1, Vector3.Zero), (clicks, _button.Transform.LocalPosition));
        _page.Row.OnOk.SetOnClickTask(null);
        work.TryFail(new InvalidOperationException("refused"));
        Frames(2);
        // This press began while the button was busy and is released after the failure, and it
        // counts as the second click.
        Point(0, 0, isDown: false);

        Assert.Equal((2, Vector3.Zero), (clicks, _button.Transform.LocalPosition));
        Assert.Contains("refused", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_disabled_button_looks_so_until_it_is_tapped()
    {
        Assert.Equal((true, false), (_button.goGeneral!.IsActive, _button.goDisabled!.IsActive));
        _page.Row.OnOk.SetState(ButtonState.Disabled);
        Assert.Equal((false, true), (_button.goGeneral.IsActive, _button.goDisabled.IsActive));

        Tap();

        // The tap changes a disabled button to selected, which shows the same object as the
        // general state.
        Assert.Equal((true, false, ButtonState.Selected), (_button.goGeneral.IsActive, _button.goDisabled.IsActive, _button.State));
    }

    private void PressEnter() => Once(input => input with { KeysDown = [KeyCode.Return] });

    [Fact]
    public void An_idle_screen_allocates_nothing()
    {
        // Ten frames let any first-time allocations happen before the measurement starts.
        Frames(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(10);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
