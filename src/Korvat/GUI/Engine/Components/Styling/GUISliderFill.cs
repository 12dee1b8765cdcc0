using Korvat.GUIEngine.Progressbar;

namespace Korvat.GUIEngine.Components;

/// <summary>Fills a progress bar up to the handle of the slider on the same object.</summary>
public sealed class GUISliderFill : GUIComponent
{
    public GUISpriteProgressbar Bar = null!;

    private GUISliderBase _slider = null!;

    protected override void OnAwake() => _slider = SceneObject.Get<GUISliderBase>()!;

    protected override void OnLateFrame()
    {
        var start = _slider.tr_minControlPoint.Position.X;
        Bar.SetProgress((_slider.tr_SliderButton.Position.X - start) / (_slider.tr_maxControlPoint.Position.X - start));
    }
}
