namespace Talvo.Cinematics;

/// <summary>The cinematics of a run.</summary>
public enum TimelineType : uint
{
    Intro,
    VehicleIntro,
    VehicleOutro,
    BossIntro,
    BossOutro,
    BossShortIntro,
    BossKilled,
    BossWin,
}
