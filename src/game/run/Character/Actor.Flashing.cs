using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <content>Outlines the model while the runner is protected, and before a gadget ends. The outline flashes, but never disappears.</content>
public partial class Actor
{
    private static readonly ShaderId RimColorId = "_RimColor";
    private static readonly ShaderId RimDirectionId = "_LightPos";
    private static readonly Color BrightOutline = new(45, 45, 52);
    private static readonly Color DimOutline = new(9, 14, 22);

    /// <summary>Unscaled seconds between two changes of the outline's brightness.</summary>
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
            renderer.Overrides.Remove(RimColorId);
            renderer.Overrides.Remove(RimDirectionId);
        }
    }

    protected override void OnLateFrame()
    {
        if (!_isFlashing)
            return;
        _elapsedFlashTime += Clock.UnscaledDelta;
        var interval = _isFlashingFast ? flashFrequency / 3 : flashFrequency;
        if (_elapsedFlashTime <= interval)
            return;
        _elapsedFlashTime -= interval;
        SetOutline(!_isBright);
    }

    /// <summary>Overrides the model's rim light with one from all directions.</summary>
    private void SetOutline(bool isBright)
    {
        _isBright = isBright;
        foreach (var renderer in _renderers)
        {
            renderer.Overrides.Set(RimColorId, isBright ? BrightOutline : DimOutline);
            renderer.Overrides.Set(RimDirectionId, Vector4.Zero);
        }
    }
}
