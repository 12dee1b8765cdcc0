using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.GUIEngine.Progressbar;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <content>Controls that take a value from the player.</content>
internal sealed partial class Widget
{
    /// <summary>A switch, 216 by 100, made of two buttons. Code shows the one for the current state and hides the other.</summary>
    public Widget Switch(EventField whileOn, EventField whileOff, Placement place)
    {
        var toggle = Fixed(place).Named("Switch");
        toggle.Sprite(ScreenSprite.SwitchOff, toggle.Area).Tappable(whileOff);
        toggle.Sprite(ScreenSprite.SwitchOn, toggle.Area).Tappable(whileOn).Hidden();
        return toggle;
    }

    /// <summary>A tick box with its text; the whole rectangle is the button.</summary>
    /// <param name="ticked">Its visibility shows the tick.</param>
    public Widget TickBox(LabelText text, DataField ticked, EventField onClick, Placement place)
    {
        var control = Group(place).Tappable(onClick);
        var box = control.Sprite(ScreenSprite.TickBox, Placement.Left(6, 0, 84, 84));
        box.Sprite(ScreenSprite.TickMark, box.Area).ShownBy(ticked).Hidden().Popping();
        control.Body(text, Placement.Right(0, 0, control.Width - 126, control.Height), HorizontalAlign.Left);
        return control;
    }

    /// <summary>A slider for whole numbers, 100 high.</summary>
    /// <param name="valueLabel">A label bound to the field that receives the value.</param>
    public TSlider Slider<TSlider>(Widget valueLabel, int min, int max, int start, Placement place)
        where TSlider : GUISlider_new, new()
    {
        const float handleSize = 100;
        var control = Group(place).Named("Slider");
        control.AddTouchArea();
        var track = control.Trough(BarColor.Gold, Placement.Center(0, 0, control.Width - handleSize, 38));
        var handle = control.Sprite(ScreenSprite.SliderHandle, Placement.Left(0, 0, handleSize, handleSize));
        handle.AddTouchArea();
        var slider = control.Add<TSlider>();
        slider.tr_minControlPoint = track.Group(Placement.Left(0, 0, 0, 0)).Rect;
        slider.tr_maxControlPoint = track.Group(Placement.Right(0, 0, 0, 0)).Rect;
        (slider.tr_SliderButton, slider.lbl_Input) = (handle.Rect, valueLabel.Get<DatabindingSdfText>());
        (slider.minValue, slider.maxValue, slider.startValue) = (min, max, start);
        control.Add<GUISliderFill>().Bar = track.Get<GUISpriteProgressbar>();
        return slider;
    }

    /// <summary>A single-line text field, 130 high, that writes to the field when the player confirms.</summary>
    public Widget TextField(DataField? text, Placement place, int maxCharacters = 32)
    {
        var well = Well(place);
        well.AddTouchArea();
        var input = text == null ? well.Add<GUIInputField>() : well.Bind<GUIInputField>(text);
        input.Label = well.Value(LabelText.Literal(""), Placement.Center(0, 0, well.Width - 72, well.Height), HorizontalAlign.Center)
            .Sized(60)
            .Get<TextLabel>();
        (input.isMultiline, input.maxCharacters) = (false, maxCharacters);
        return well;
    }
}
