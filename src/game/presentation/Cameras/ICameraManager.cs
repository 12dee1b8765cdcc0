namespace Talvo.Cameras;

/// <summary>Switches the cameras of a run.</summary>
public interface ICameraManager
{
    /// <summary>Cuts to the run camera.</summary>
    void EnadbleDefaultCamera();

    /// <summary>Blends from the flight camera to the run camera.</summary>
    Task SwitchBackFromFlyMode();
}
