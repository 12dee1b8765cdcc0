using Stage;

namespace Talvo.Character;

/// <content>Blinks the model while the runner is protected.</content>
public partial class Actor
{
    /// <summary>Unscaled seconds between visibility toggles.</summary>
    public float flashFrequency = 0.2f;

    private bool _isFlashing;
    private bool _isVisible = true;
    private float _elapsedFlashTime;

    public void StartReviveFlashing() => _isFlashing = true;

    public void StopReviveFlashing()
    {
        _isFlashing = false;
        SetVisible(true);
    }

    protected override void OnLateFrame()
    {
        if (!_isFlashing)
            return;
        _elapsedFlashTime += Clock.UnscaledDelta;
        if (_elapsedFlashTime <= flashFrequency)
            return;
        _elapsedFlashTime -= flashFrequency;
        SetVisible(!_isVisible);
    }

    private void SetVisible(bool isVisible)
    {
        _isVisible = isVisible;
        foreach (var renderer in _renderers)
            renderer.Enabled = isVisible;
    }
}
