namespace Talvo.Definitions;

/// <summary>The sub-kind of a vehicle.</summary>
public enum VehicleClassType
{
    Jetpack = 1,
    Car = 2,
    Jetski = 3,
    Vespa = 4,
    Quad = 5,
}
