namespace Korvat.GUIEngine.Components;

/// <summary>The older slider, which shows its value in a <see cref="GUILabel"/> and starts in the middle of its range.</summary>
public sealed class GUISlider : GUISliderBase
{
    public GUILabel lbl_Input = null!;

    protected override string InitialEntry => Number;

    public void SetMinValue(float min) => minValue = min;

    public void SetMaxValue(float max) => maxValue = max;

    protected override void ShowText(string text) => lbl_Input.SetText(text, checkFont: true);

    protected override void OnAwake() => value = (minValue + maxValue) / 2;

    protected override void OnStart() => SetValue(value);
}
