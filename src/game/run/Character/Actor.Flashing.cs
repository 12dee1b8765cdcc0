using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <content>Flashes the model's outline while the runner is protected.</content>
public partial class Actor
{
    private static readonly ShaderId RimColorId = "_RimColor";
    private static readonly ShaderId RimDirectionId = "_LightPos";
    private static readonly Color FlashColor = new(14, 14, 16);

    /// <summary>Unscaled seconds between switching the outline on and off.</summary>
    public float flashFrequency = 0.1f;

    private bool _isFlashing;
    private bool _isOutlined;
    private float _elapsedFlashTime;

    public void StartReviveFlashing() => _isFlashing = true;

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
        if (_elapsedFlashTime <= flashFrequency)
            return;
        _elapsedFlashTime -= flashFrequency;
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
