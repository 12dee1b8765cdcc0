using Stage;

namespace Talvo.Props;

/// <summary>Keeps landmarks ahead of the camera, wherever it goes.</summary>
public sealed class TravelsWithCamera : Script
{
    protected override void OnLateFrame()
    {
        if (Camera.Main is { } camera)
            Transform.Position = camera.Transform.Position with { Y = Transform.Position.Y };
    }
}
