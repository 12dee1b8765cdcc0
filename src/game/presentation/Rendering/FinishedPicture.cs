using Stage;

namespace Talvo.Rendering;

/// <summary>On the camera of a run: sends its finished pictures through a material, which grades them as the mood says.</summary>
public class FinishedPicture : Script
{
    public Material? Material;

    protected override void OnEnabled() => Graphics.FinalMaterial = Material;

    protected override void OnDisabled() => Graphics.FinalMaterial = null;
}
