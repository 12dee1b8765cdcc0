namespace Talvo.Cinematics;

/// <summary>The kinds of cinematic in a run.</summary>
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
