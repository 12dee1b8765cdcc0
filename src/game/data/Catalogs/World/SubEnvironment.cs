namespace Talvo.Data;

/// <summary>A stretch of the track with roads of its own.</summary>
public enum SubEnvironment
{
    Normal = 1,
    Subway = 2,
    VehicleMode = 3,
    VehicleModeTunnel = 4,
    BossFightMode = 5,
    BossFightModeEnd = 6,
}
