using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <content>Flashes the model's outline while the runner is protected.</content>
public partial class Actor
{
    private static readonly ShaderId RimColorId = "_RimColor";
    private static readonly ShaderId RimDirectionId = "_LightPos";
    private static readonly Color FlashColor = new(45, 45, 52);

    /// <summary>Unscaled seconds between switching the outline on and off.</summary>
    public float flashFrequency = 0.2f;

    private bool _isFlashing;
    private bool _isFlashingFast;
    private bool _isOutlined;
    private float _elapsedFlashTime;

    /// <param name="isEnding">Whether to flash faster, because the protection is about to end.</param>
    public void StartReviveFlashing(bool isEnding = false) => (_isFlashing, _isFlashingFast) = (true, isEnding);

    public void StopReviveFlashing()
    {
        _isFlashing = false;
        SetOutlined(false);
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
        SetOutlined(!_isOutlined);
    }

    /// <summary>Overrides the model's rim light with a bright one from all directions.</summary>
    private void SetOutlined(bool isOutlined)
    {
        _isOutlined = isOutlined;
        foreach (var renderer in _renderers)
            if (isOutlined)
            {
                renderer.Overrides.Set(RimColorId, FlashColor);
                renderer.Overrides.Set(RimDirectionId, Vector4.Zero);
            }
            else
            {
                renderer.Overrides.Remove(RimColorId);
                renderer.Overrides.Remove(RimDirectionId);
            }
    }
}
