/*
 * Identifies vehicles by item id, whose sub-kind byte is the VehicleClassType number: Car_03 is
 * 0x06_02_01_03.
 */
namespace Talvo.Definitions;

public enum VehicleType : uint
{
    Jetpack_01 = 0x06_01_01_01,

    Car_01 = 0x06_02_01_01,
    Car_02,
    Car_03,

    Jetski_01 = 0x06_03_01_01,

    Vespa_01 = 0x06_04_01_01,
    Vespa_02,

    Quad_01 = 0x06_05_01_01,
}
