/*
 * Runs the canvas controls with simulated input. The constructor makes a canvas of order 0 and the
 * event system, and the tests place controls on it with the helpers at the end. Point, Tap, Drag
 * and Once then feed in pointer and keys, while listeners append to _events. Comparing that list
 * checks the order and the number of the callbacks as well as their content.
 */
using Korvat.UI;

namespace Korvat.GUIEngine.Tests;

/// <summary>The canvas has the size of the GUI camera's view, so that canvas units are GUI units.</summary>
public sealed class CanvasWidgetTests : GuiTest
{
    private readonly SceneObject _canvas;
    private readonly List<string> _events = [];

    public CanvasWidgetTests()
    {
        _canvas = CreateCanvas(order: 0);
        EventSystem.Create();
        Frames();
    }

    [Fact]
    public void A_button_is_clicked_once_and_only_if_press_and_release_are_both_on_it()
    {
        // The constructor has already created an event system. A second call must not make a tap
        // count twice.
        EventSystem.Create();
        Button(_canvas, "button");

        // The button reaches from -100 to 100, so 300 is beside it. The first pair is pressed on
        // it and released outside, the second the other way round, and neither is a click.
        Point(0, 0, isDown: true);
        Point(300, 0, isDown: false);
        Point(300, 0, isDown: true);
        Point(0, 0, isDown: false);
        Assert.Empty(_events);

        Tap();
        Assert.Equal(["button"], _events);
    }

    [Fact]
    public void The_frontmost_graphic_takes_the_pointer_from_other_canvases_and_from_the_world_space_gui()
    {
        var world = Tappable<InputEater>(Box(Manager.SafeArea.SceneObject, "World", width: 1000));
        world.OnTapped.AddListener(() => _events.Add("world"));
        var front = Button(CreateCanvas(order: 1), "front");
        // The front button hides itself when clicked, which lets the second tap at the same place
        // reach the back one. At 300 both buttons are missed, and only the world object, 1000
        // wide, is left.
        front.OnClick.AddListener(() => front.SceneObject.IsActive = false);
        Button(CreateCanvas(order: -1), "back");
        Frames();

        Tap();
        Tap();
        Tap(x: 300);

        Assert.Equal(["front", "back", "world"], _events);
    }

    [Fact]
    public void A_dialog_keeps_the_pointer_from_the_controls_behind_it()
    {
        Button(_canvas, "behind");
        // The panel sits at 300 and its button with it, so the tap at 0 hits nothing but the
        // button behind, which the dialog must shield.
        var panel = Box(_canvas, "Panel", x: 300).Add<UIPanel>();
        Button(panel.SceneObject, "inside");
        UIDialog.Create(panel).Transform.SetParent(_canvas.Transform, keepWorldPose: false);

        Tap();
        Tap(x: 300);

        Assert.Equal(["inside"], _events);
    }

    [Fact]
    public void A_toggle_flips_with_each_click_and_shows_its_check_mark()
    {
        var toggle = Control<UIToggle>(_canvas);
        toggle.Checkmark = Box(toggle.SceneObject, "Checkmark").Add<UIImage>();
        toggle.OnValueChanged.AddListener(isOn => _events.Add($"{isOn}"));

        Tap();
        Assert.True(toggle.Checkmark.SceneObject.IsActive);
        Tap();
        Assert.False(toggle.Checkmark.SceneObject.IsActive);
        Assert.Equal(["True", "False"], _events);
    }

    /// <summary>
    /// The slider is 200 wide and starts at -100. Dragging to 50 is 150 of 200, or 0.75, which
    /// gives 10 + 0.75 × 10 = 17.5 and a fill of 150. Beyond the ends, value and fill stop at their
    /// limits.
    /// </summary>
    [Theory]
    [InlineData(50, 17.5f, 150)]
    [InlineData(400, 20, 200)]
    [InlineData(-400, 10, 0)]
    public void A_slider_follows_the_pointer_within_its_range(float dragTo, float value, float fillWidth)
    {
        var slider = Control<UISlider>(_canvas);
        (slider.MinValue, slider.MaxValue, slider.Fill) = (10, 20, RectOf(Box(slider.SceneObject, "Fill", width: 0, height: 0)));

        Drag(new(dragTo, 0), frames: 1);

        Assert.Equal(value, slider.Value, 0.01f);
        Assert.Equal(fillWidth, slider.Fill.Rect.Width, 0.1f);
    }

    [Fact]
    public void A_scroll_view_moves_by_drag_wheel_and_bar_and_clips_its_content()
    {
        var view = Control<UIScrollView>(_canvas);
        view.SceneObject.Add<UIMask>();
        var content = view.Content = RectOf(Box(view.SceneObject, "Content", height: 500));
        // With anchors and pivot at the top centre, the anchored Y is the distance scrolled down
        // from the top.
        content.AnchorMin = content.AnchorMax = content.Pivot = new(0.5f, 1);
        RectOf(Button(content.SceneObject, "entry").SceneObject).Stretch();
        view.Scrollbar = Control<UIScrollbar>(_canvas, x: 300);

        // The content reaches down to this point, but the view ends at -50, so the clipped part
        // must not be clicked.
        Tap(y: -100);
        // Two frames of 20 scroll by 40. The drag begins on the entry, yet it must not count as a
        // click.
        Drag(new(0, 20), frames: 2);
        Assert.Equal(40, content.AnchoredPosition.Y, 0.1f);
        Assert.Empty(_events);

        // The wheel scrolls back further than the 40 available and stops exactly at the top.
        Once(input => input with { Wheel = 5 });
        Assert.Equal(0, content.AnchoredPosition.Y);

        // The view shows 100 of 500, which leaves 400 to scroll and makes the handle a fifth of
        // the bar. Its centre runs from 40 to -40, so -20 is three quarters of the way: 300.
        Tap(x: 300, y: -20);
        Assert.Equal(300, content.AnchoredPosition.Y, 0.1f);
        Tap();
        Assert.Equal(["entry"], _events);
    }

    /// <summary>
    /// Enter keeps the typed text and Cancel restores the old one. OnEndEdit is raised in both
    /// cases, with the text that remains.
    /// </summary>
    [Theory]
    [InlineData(EditKey.Enter, "142")]
    [InlineData(EditKey.Cancel, "1")]
    public void An_input_field_takes_allowed_characters_after_a_click_until_the_edit_ends(EditKey key, string result)
    {
        var field = InputField();
        (field.Kind, field.Text) = (TextEntryKind.WholeNumber, "1");
        field.OnEndEdit.AddListener(_events.Add);

        // The field has no focus yet, so the 9 is lost. After the tap, the x is refused because
        // only whole numbers are allowed, and 4 and 2 are added to the 1.
        Once(input => input with { TypedText = "9" });
        Tap();
        Once(input => input with { TypedText = "4x2" });
        Once(input => input with { EditKeys = [key] });

        Assert.Equal([result], _events);
        Assert.Equal((result, false), (field.Text, field.IsFocused));
    }

    [Fact]
    public void An_input_field_that_is_destroyed_while_typing_releases_the_keyboard()
    {
        var field = InputField();
        Tap();
        // The listener hears of Escape only once the field no longer claims the keyboard.
        Manager.GetInputMgr().OnEscapeTapped.AddListener(() => _events.Add("back"));

        Objects.DestroyNow(field.SceneObject);
        PressBack();

        Assert.Equal(["back"], _events);
    }

    [Fact]
    public void A_raw_image_fits_its_texture_into_its_rectangle()
    {
        var image = Box(_canvas, "Image").Add<UIRawImage>();
        (image.Texture, image.PreservesAspect) = (new(8, 16), true);

        Frames(2);

        // The texture is half as wide as it is high, so the height of 100 limits it and the width
        // becomes 50.
        Assert.Equal(new(50, 100), image.SceneObject.Get<SpriteRenderer>()!.Size);
    }

    private static SceneObject CreateCanvas(int order)
    {
        var canvas = new SceneObject("Canvas", isLayout: true).Add<Canvas>();
        (canvas.Order, canvas.ReferenceSize) = (order, new(1, 2436));
        return canvas.SceneObject.Add<UIRaycaster>().SceneObject;
    }

    /// <summary>
    /// The image comes first, giving the pointer a graphic to hit on the control.
    /// </summary>
    private static T Control<T>(SceneObject parent, float x = 0)
        where T : UIControl, new() => Box(parent, typeof(T).Name, x: x).Add<UIImage>().SceneObject.Add<T>();

    private UIButton Button(SceneObject parent, string name)
    {
        var button = Control<UIButton>(parent);
        button.OnClick.AddListener(() => _events.Add(name));
        return button;
    }

    private UIInputField InputField()
    {
        var field = Control<UIInputField>(_canvas);
        field.TextComponent = Box(field.SceneObject, "Text").Add<UIText>();
        return field;
    }
}
