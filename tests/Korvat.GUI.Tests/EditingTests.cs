/*
 * Checks typing into a GUI input field and operating a slider inside a popup. StartTyping and
 * OpenSlider add the control to the Popup template first and open the popup afterwards, since
 * later additions would not reach it. The tests then simulate input and compare what is displayed
 * with what the bound row holds, because the two differ while an edit is going on.
 */
namespace Korvat.GUIEngine.Tests;

public sealed class EditingTests : GuiTest
{
    private readonly SceneObject _template;

    public EditingTests() => _template = Template<Popup>().SceneObject;

    /// <summary>
    /// The input eater covers everything while it is active, so ordinary input works only when it
    /// is off.
    /// </summary>
    private bool IsInputOn => !Manager.AllInputEater!.SceneObject.IsActive;

    [Theory]
    [InlineData(EditKey.Enter, "old12")]
    [InlineData(EditKey.Cancel, "old")]
    public void Typing_blocks_other_input_until_it_is_confirmed_or_cancelled(EditKey key, string expected)
    {
        var popup = StartTyping();
        // Three characters are typed after "old", but the limit of 5 admits two. The bar at the
        // end is the caret, and the row keeps its old value until the edit is confirmed.
        Assert.Equal(("old12|", "old", false), (popup.Find<TextLabel>().PlainText, popup.Row.Value.AsString(), IsInputOn));

        // Escape is pressed in the same frame. It belongs to the edit, so the popup must not close
        // with it.
        Once(input => input with { EditKeys = [key], KeysDown = [KeyCode.Escape] });

        Assert.Equal((expected, expected, true), (popup.Find<TextLabel>().Text, popup.Row.Value.AsString(), IsInputOn));
        Assert.True(popup.IsActive());
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("hidden")]
    [InlineData("destroyed")]
    public void A_view_that_goes_while_typing_gives_back_the_pointer_and_the_keys(string how)
    {
        // The page's template has to exist before Open is called for it below.
        Template<Page>();
        var popup = StartTyping();

        if (how == "closed")
            popup.Close();
        else if (how == "hidden")
            popup.SetActive(false);
        else
            Objects.Destroy(popup.View.SceneObject);
        var page = Open<Page>();
        // The back key closes the newly opened page only if the vanished field no longer holds the
        // keys.
        PressBack();

        Assert.True(IsInputOn);
        Assert.False(page.IsActive());
        Assert.Equal("old", popup.Row.Value.AsString());
    }

    /// <summary>
    /// 42.5 is rounded to the even 42, and 150 is cut to the maximum. The handle goes to -400 + 800
    /// × 0.421875 = -62.5, which is not quite the -64 that 42 of 100 would give.
    /// </summary>
    [Theory]
    [InlineData(42.5f, 42, 0.421875f)]
    [InlineData(150, 100, 1)]
    public void A_slider_rounds_and_clamps_its_value_and_moves_its_handle(float value, int expected, float t)
    {
        var popup = OpenSlider(max: 100);
        var slider = popup.Find<GUISlider_new>();

        slider.SetValue(value);

        Assert.Equal(expected, popup.Row.Value.AsInt());
        Assert.Equal(-400 + 800 * t, slider.tr_SliderButton.Position.X, 0.01f);
    }

    /// <summary>
    /// A press at 300 is (300 + 400) / 800 = 0.875 of the way, and 8.75 rounds to 9. Without its
    /// own collider the slider reacts only to its handle, which is at the middle, so the start
    /// value 5 stays.
    /// </summary>
    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 9)]
    public void A_slider_follows_its_handle_or_a_press_on_its_own_collider_and_accepts_a_typed_value(bool hasCollider, int pressed)
    {
        if (hasCollider)
            _template.Add<BoxCollider2D>().Size = new(1000, 100);
        var popup = OpenSlider(max: 10);
        Point(300, 0, isDown: true);
        Point(300, 0, isDown: false);
        Assert.Equal(pressed, popup.Row.Value.AsInt());

        // The drag goes far beyond the right end, and both value and handle stop there.
        Drag(new(300, 0), 3);
        Assert.Equal((10, 400), (popup.Row.Value.AsInt(), popup.Find<GUISlider_new>().tr_SliderButton.Position.X));

        Tap(y: 300);
        Once(input => input with { TypedText = "3x", EditKeys = [EditKey.Enter] });
        Assert.Equal("3", popup.Find<TextLabel>().Text);

        // Lowering the maximum below the current 3 must correct the value at once, without a frame
        // or any input.
        popup.Find<GUISlider_new>().maxValue = 2;
        Assert.Equal(2, popup.Row.Value.AsInt());
    }

    private TestController<Popup> StartTyping()
    {
        var field = Bind(Tappable<GUIInputField>(Box(_template, "Field")), nameof(TestRow.Value));
        (field.Label, field.isMultiline, field.maxCharacters) = (field.SceneObject.Add<TextLabel>(), false, 5);
        var popup = Open<Popup>();
        // The row is filled before the tap, because the edit starts from the text shown at that
        // moment.
        popup.Row.Value.Set("old");
        Tap();
        Once(input => input with { TypedText = "123" });
        return popup;
    }

    private TestController<Popup> OpenSlider(int max)
    {
        var slider = _template.Add<GUISlider_new>();
        slider.tr_minControlPoint = Box(_template, "Min", x: -400).Transform;
        slider.tr_maxControlPoint = Box(_template, "Max", x: 400).Transform;
        slider.tr_SliderButton = Tappable<SpriteRenderer>(Box(_template, "Handle")).Transform;
        slider.tr_Input = Tappable<TextLabel>(Box(_template, "Box", y: 300)).Transform;
        slider.lbl_Input = Bind(slider.tr_Input.SceneObject.Add<DatabindingSdfText>(), nameof(TestRow.Value));
        slider.maxBinding = Bind(_template.Add<DatabindingObject>(), nameof(TestRow.Max));
        slider.startValue = 5;
        var popup = new TestController<Popup>(new());
        popup.Show(alignZpos: true);
        // The maximum is written after the popup is shown, so the slider has to take it over
        // during the following frames.
        popup.Row.Max.Set(max);
        Frames(2);
        return popup;
    }
}
