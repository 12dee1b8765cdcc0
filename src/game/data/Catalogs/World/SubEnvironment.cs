namespace Talvo.Data;

/// <summary>A section of the track with its own roads.</summary>
public enum SubEnvironment
{
    Normal = 1,
    Subway = 2,
    VehicleMode = 3,
    VehicleModeTunnel = 4,
    BossFightMode = 5,
    BossFightModeEnd = 6,
}
