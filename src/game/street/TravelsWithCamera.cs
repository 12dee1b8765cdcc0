using Stage;

namespace Talvo.Street;

/// <summary>Keeps landmarks ahead of the camera, however far it goes along the road.</summary>
public sealed class TravelsWithCamera : Script
{
    protected override void OnLateFrame()
    {
        if (Camera.Main is { } camera)
            Transform.Position = Transform.Position with { Z = camera.Transform.Position.Z };
    }
}
