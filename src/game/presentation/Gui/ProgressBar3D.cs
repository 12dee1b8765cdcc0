using Stage;

namespace Talvo.Rendering;

/// <summary>A progress bar in the world, drawn by a shader that reads "_Progress".</summary>
public class ProgressBar3D : Script
{
    private static readonly ShaderId _shPropertyID = "_Progress";

    public Renderer? Renderer;
    private float _maxValue = -1;

    public void SetProgress(float progress) => Renderer?.Material?.Values.Set(_shPropertyID, progress);

    /// <summary>The first value is taken to be one hit below the full armour.</summary>
    public void OnPowerupArmorChanged(float newValue)
    {
        if (_maxValue < 0)
            _maxValue = newValue + 1;
        SetProgress(newValue / _maxValue);
    }
}
