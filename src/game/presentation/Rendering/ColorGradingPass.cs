using Stage;

namespace Talvo.Rendering;

/// <summary>Applies the mood's colour grading to the run camera's final image.</summary>
public class ColorGradingPass : Script
{
    public Material? Material;

    protected override void OnEnabled() => Graphics.PostProcessMaterial = Material;

    protected override void OnDisabled() => Graphics.PostProcessMaterial = null;
}
