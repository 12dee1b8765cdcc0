using Stage;

namespace Talvo.Rendering;

/// <summary>Applies the mood's colour grading to the run camera's final image, and draws the outline of protected figures.</summary>
public class ColorGradingPass : Script
{
    public Material? Material;

    /// <summary>Replaces <see cref="Material"/> in the frames in which a figure has an outline.</summary>
    public Material? OutlineMaterial;

    private static bool _hasOutline;

    /// <summary>Draws outlines in this frame.</summary>
    public static void ShowOutline() => _hasOutline = true;

    protected override void OnEnabled() => Graphics.PostProcessMaterial = Material;

    protected override void OnDisabled() => Graphics.PostProcessMaterial = null;

    protected override void OnBeforeRender()
    {
        Graphics.PostProcessMaterial = _hasOutline ? OutlineMaterial : Material;
        _hasOutline = false;
    }
}
