using Stage;

namespace Talvo.Cameras;

/// <summary>Copies the run camera's settings to a cinematic's virtual camera, so that the cinematic starts from the same view.</summary>
public class IngameCamCopy : Script
{
    public VirtualCamera? vCam;

    public void SetIngameCamera(VirtualCamera runCamera)
    {
        if (!vCam.Exists())
            return;
        (vCam.FieldOfView, vCam.Far) = (runCamera.FieldOfView, runCamera.Far);
        (vCam.FollowOffset, vCam.Damping, vCam.YawDamping) = (runCamera.FollowOffset, runCamera.Damping, runCamera.YawDamping);
        vCam.TrackedObjectOffset = runCamera.TrackedObjectOffset;
        (vCam.LookAheadTime, vCam.LookAheadSmoothing) = (runCamera.LookAheadTime, runCamera.LookAheadSmoothing);
    }
}
