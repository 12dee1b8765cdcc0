using Stage;

namespace Talvo.Props;

/// <summary>Moves distant landmarks horizontally with the camera, so that they stay on the horizon.</summary>
public sealed class FollowCameraPosition : Script
{
    protected override void OnLateFrame()
    {
        if (Camera.Main is { } camera)
            Transform.Position = camera.Transform.Position with { Y = Transform.Position.Y };
    }
}
