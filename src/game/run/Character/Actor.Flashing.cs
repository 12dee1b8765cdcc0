using Stage;
using Talvo.Rendering;

namespace Talvo.Character;

/// <content>While the runner is protected, the model has an outline and its colours flash. Before a gadget ends, they only flash.</content>
public partial class Actor
{
    private static readonly ShaderId OutlineId = "_Outline";
    private static readonly ShaderId FlashId = "_Flash";

    /// <summary>Unscaled seconds between two changes of the brightness.</summary>
    public float flashFrequency = 0.2f;

    private bool _isFlashing;
    private bool _isFlashingFast;
    private bool _isOutlined;
    private bool _isBright;
    private float _elapsedFlashTime;

    /// <param name="isEnding">Whether to flash faster, because the protection or the gadget is about to end.</param>
    /// <param name="isProtected">Whether to outline the model.</param>
    public void StartReviveFlashing(bool isEnding = false, bool isProtected = true)
    {
        var isChanged = !_isFlashing || _isOutlined != isProtected;
        (_isFlashing, _isFlashingFast, _isOutlined) = (true, isEnding, isProtected);
        if (isChanged)
            SetColors(isBright: true);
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
        if (_isOutlined)
            foreach (var renderer in _renderers)
                ColorGradingPass.ShowOutline(renderer.Bounds);
        _elapsedFlashTime += Clock.UnscaledDelta;
        var interval = _isFlashingFast ? flashFrequency / 3 : flashFrequency;
        if (_elapsedFlashTime <= interval)
            return;
        _elapsedFlashTime -= interval;
        SetColors(!_isBright);
    }

    private void SetColors(bool isBright)
    {
        _isBright = isBright;
        foreach (var renderer in _renderers)
        {
            renderer.Overrides.Set(OutlineId, _isOutlined ? 1 : 0);
            renderer.Overrides.Set(FlashId, isBright ? 1 : 0);
        }
    }
}
