namespace Talvo.Definitions;

/// <summary>The sets of lane-object schemes. Each run uses one set.</summary>
public enum SetType
{
    Common = 1,
    VespaTest = 2,
    CarTest = 3,
    SubwayTest = 4,
    FieldTraining = 5,
    Tutorial = 6,
    Campaign = 7,
    SpeedTest = 8,
    GlideTest = 9,
    VacuumTest = 10,
    ShieldTest = 11,
}
