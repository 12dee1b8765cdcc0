/*
 * Checks how widgets show what is written to the data field they are bound to. The constructor
 * puts a box 300 wide into the Page template, and the tests add renderers and bindings to it
 * before they open a page. After that they write to the field and look at the component found in
 * the page, because _widget still belongs to the template. The order matters: a component added
 * after the page is opened would not be in it.
 */
using Korvat.Core;
using Korvat.GUIEngine.Progressbar;
using Korvat.Json;
using Korvat.Localization;

namespace Korvat.GUIEngine.Tests;

public sealed class BindingTests : GuiTest
{
    private readonly SceneObject _widget;

    public BindingTests() => _widget = Box(Template<Page>().SceneObject, "Widget", width: 300);

    [Fact]
    public void A_label_shows_what_was_written_before_it_was_bound_or_visible()
    {
        // The widget starts hidden, so the writes reach a label that has not been visible yet.
        _widget.IsActive = false;
        _widget.Add<TextLabel>();
        Bind(_widget.Add<DatabindingSdfText>(), nameof(TestRow.Value), nameof(TestView.List));
        var page = Open<Page>();
        var label = page.Find<TextLabel>();

        page.View.List.DataRow.Value.Set(new GuiText("hidden"));
        Assert.Equal("hidden", label.Text);

        // The write through DataRow above has already made row 0, so this appended row has index
        // 1, the one the binding is pointed at next. The later write to row 0 must therefore not
        // reach the label.
        page.View.List.Append().Value.Set(42);
        page.Find<IDataBinding>().SetDataContainer(page.View, 1);
        page.View.List[0].Value.Set("previous row");
        page.View.List[1].Value.SetVisible(true);
        page.View.List[1].Value.SetCustomValue(new Color(1, 0, 0));
        Assert.Equal(("42", true, new Color(1, 0, 0)), (label.Text, label.SceneObject.IsActive, label.Color));
    }

    /// <summary>
    /// A first value that is a known id is replaced by its text, with the remaining values as
    /// arguments: Count, 5 and ten give "5 of ten". An unknown id is shown itself, a text that
    /// cannot be formatted is shown raw, and no values at all clear the label.
    /// </summary>
    [Theory]
    [InlineData("5 of ten", "Count", 5, "ten")]
    [InlineData("12 / 30", "12 / 30")]
    [InlineData("{ broken", "Broken", 5)]
    [InlineData("")]
    public void A_localized_label_formats_a_text_id_and_shows_other_values_as_they_are(string expected, params object[] values)
    {
        BindTexts(new() { ["Count"] = "{0} of {1}", ["Broken"] = "{ broken" });
        // Left in the label if the binding writes nothing, which makes the case without values
        // meaningful.
        _widget.Add<TextLabel>().Text = "template";
        var binding = Bind(_widget.Add<DatabindingSdfText>(), nameof(TestRow.Value));
        binding._localized = binding._bindedLocalizationId = binding.DataBinded = true;
        var page = Open<Page>();

        page.Row.Value.Set(values);

        Assert.Equal(expected, page.Find<TextLabel>().Text);
    }

    [Fact]
    public void A_sprite_fits_its_rectangle_as_soon_as_it_is_set()
    {
        _widget.Add<SpriteRenderer>();
        Bind(_widget.Add<GUISprite>(), nameof(TestRow.Value));
        _widget.Add<GUISpriteFitter>();
        var page = Open<Page>();

        // The tiny sprite must be stretched to the box, 300 by its given width and 100 by the
        // default height. No frame is run between the write and the check.
        page.Row.Value.Set(new Sprite(new Texture(1, 1), new(0, 0, 1, 1)));
        Assert.Equal(new(300, 100), page.Find<SpriteRenderer>().Size);
    }

    [Fact]
    public void A_fixed_text_is_localized_before_its_first_frame_and_follows_the_language()
    {
        var service = BindTexts(new() { ["Ok"] = "Okay" });
        _widget.Add<TextLabel>();
        var binding = _widget.Add<DatabindingSdfText>();
        (binding._localized, binding._localizationId) = (true, "Ok");
        // Made by hand and not with Open, so that only Show comes before the first check.
        var page = new TestController<Page>(new());

        page.Show(alignZpos: true);
        Assert.Equal("Okay", page.Find<TextLabel>().Text);
        // The new texts have to be in place before the event is raised, because the label looks up
        // its id again in response to it.
        service.Texts = new() { ["Ok"] = "Gut" };
        service.RefreshLocalization.Raise();
        Assert.Equal("Gut", page.Find<TextLabel>().Text);
    }

    /// <summary>
    /// The widths follow 20 + 280 × value: 0.001 gives 20.28 and 0.5 gives 160. Zero hides the bar
    /// completely, and values above 1 stop at the full 300. The last row is an int, which does not
    /// count as a float and so reads as 0.
    /// </summary>
    [Theory]
    [InlineData(0.001f, 20.28f)]
    [InlineData(0.5f, 160)]
    [InlineData(2f, 300)]
    [InlineData(0f, 0)]
    [InlineData(1, 0)]
    public void A_sprite_bar_grows_from_its_left_edge_and_keeps_its_value_when_it_appears(object value, float width)
    {
        _widget.IsActive = false;
        _widget.Add<SpriteRenderer>().Sprite = new(new(64, 32), new(0, 0, 64, 32), border: new(10, 0, 20, 0));
        Bind(_widget.Add<GUISpriteProgressbar>(), nameof(TestRow.Value));
        var page = Open<Page>();

        // Written while the bar is still hidden, so the value must be kept until the next line
        // shows it.
        page.Row.Value.Set(value);
        page.Row.Value.SetVisible(true);

        // Extents are half sizes. The box is centred on 0, so the left edge has to stay at -150
        // whatever the width.
        var bounds = page.Find<SpriteRenderer>().Bounds;
        Assert.Equal(width, bounds.Extents.X * 2, 0.01f);
        Assert.Equal(-150, bounds.Center.X - bounds.Extents.X, 0.01f);
    }

    [Fact]
    public void A_field_moves_and_turns_its_object_and_forgets_it_when_it_is_destroyed()
    {
        Bind(_widget.Add<DatabindingObject>(), nameof(TestRow.Value));
        var page = Open<Page>();
        var transform = page.Row.Value.SceneObject!.Transform;

        page.Row.Value.SetLocalPosition(1, 2, 3);
        page.Row.Value.SetLocalRotation(0, 0, 90);
        // Position and rotation need three numbers. These calls with two must leave the pose as it
        // was set above.
        page.Row.Value.SetLocalPosition(7, 7);
        page.Row.Value.SetLocalRotation(7, 7);
        Assert.Equal(new(1, 2, 3), transform.LocalPosition);
        Assert.Equal(90, transform.LocalEulerAngles.Z, 0.01f);

        // DestroyNow removes the object at once, so the field must have let go of it without
        // waiting for a frame.
        Objects.DestroyNow(transform.SceneObject);
        Assert.Null(page.Row.Value.SceneObject);
    }

    [Fact]
    public void A_button_on_a_value_field_stays_unbound_and_names_the_field()
    {
        // Value is not a field that a button can bind to. The button is left without a field, and
        // exactly one error tells which row and field are meant.
        Bind(_widget.Add<GUIButton>(), nameof(TestRow.Value));

        Assert.Null(Open<Page>().Find<GUIButton>().GetField());
        Assert.Contains("TestRow.Value", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_tachometer_at_full_scale_keeps_kicking_back()
    {
        var meter = Bind(_widget.Add<GUITachoMeter>(), nameof(TestRow.Value));
        (meter.Indicator, meter.maxOffset) = (RectOf(Box(_widget, "Needle")), 100);
        var page = Open<Page>();

        // Full scale is written again before every sample, which shows the movement over 120 steps
        // and not just a resting position.
        var positions = Enumerable
            .Range(0, 120)
            .Select(_ =>
            {
                page.Row.Value.Set(1f);
                return page.Find<GUITachoMeter>().Indicator!.LocalPosition.X;
            })
            .ToArray();

        // The first step covers less than half of the 100 units, so the needle approaches its
        // target and does not jump to it. From the 60th sample on it must come within 2 units of
        // the limit without passing it, and still fall back below 98 in between.
        Assert.InRange(positions[0], 40, 47.5f);
        Assert.InRange(positions[60..].Min(), 80, 98);
        Assert.InRange(positions[60..].Max(), 98, 100);
    }

    /// <summary>
    /// Must run before the page is opened, so that the label finds its texts. The service is
    /// returned for tests that exchange the texts later.
    /// </summary>
    private static LocalizationService BindTexts(JObject texts)
    {
        ServiceLocator.Bind<Talvo.Balance.BalanceService>(BindType.Lazy);
        var service = new LocalizationService { DefaultTexts = texts };
        ServiceLocator.Bind(service);
        return service;
    }
}
