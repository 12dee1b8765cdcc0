namespace Talvo.Cameras;

/// <summary>The cameras of a run.</summary>
public interface ICameraManager
{
    /// <summary>Cuts to the camera that follows a runner.</summary>
    void EnadbleDefaultCamera();

    /// <summary>Blends over to it from the one that follows a flight.</summary>
    Task SwitchBackFromFlyMode();
}
