using Stage;
using Talvo.Rendering;

namespace Talvo.Character;

/// <content>While the runner is protected, and before a gadget ends, the model has an outline and its colours flash.</content>
public partial class Actor
{
    private static readonly ShaderId OutlineId = "_Outline";
    private static readonly ShaderId FlashId = "_Flash";

    /// <summary>Unscaled seconds between two changes of the brightness.</summary>
    public float flashFrequency = 0.2f;

    private bool _isFlashing;
    private bool _isFlashingFast;
    private bool _isBright;
    private float _elapsedFlashTime;

    /// <param name="isEnding">Whether to flash faster, because the protection or the gadget is about to end.</param>
    public void StartReviveFlashing(bool isEnding = false)
    {
        if (!_isFlashing)
            SetOutline(isBright: true);
        (_isFlashing, _isFlashingFast) = (true, isEnding);
    }

    public void StopReviveFlashing()
    {
        _isFlashing = false;
        foreach (var renderer in _renderers)
        {
            renderer.Overrides.Remove(OutlineId);
            renderer.Overrides.Remove(FlashId);
        }
    }

    protected override void OnLateFrame()
    {
        if (!_isFlashing)
            return;
        foreach (var renderer in _renderers)
            ColorGradingPass.ShowOutline(renderer.Bounds);
        _elapsedFlashTime += Clock.UnscaledDelta;
        var interval = _isFlashingFast ? flashFrequency / 3 : flashFrequency;
        if (_elapsedFlashTime <= interval)
            return;
        _elapsedFlashTime -= interval;
        SetOutline(!_isBright);
    }

    private void SetOutline(bool isBright)
    {
        _isBright = isBright;
        foreach (var renderer in _renderers)
        {
            renderer.Overrides.Set(OutlineId, 1);
            renderer.Overrides.Set(FlashId, isBright ? 1 : 0);
        }
    }
}
