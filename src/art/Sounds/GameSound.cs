namespace Talvo.Art.Sounds;

/// <summary>The game's sound effects and ambience.</summary>
public enum GameSound
{
    Coin,
    Land,
    Slide,
    Footstep,
    Jump,
    LaneChange,

    /// <summary>The runner hits an obstacle.</summary>
    Hit,
    Splash,

    /// <summary>The runner hits a guard.</summary>
    Kick,
    Button,
    ForwardButton,
    BackButton,
    CountdownTick,

    /// <summary>A message opens. Most messages report an error or why something is not possible.</summary>
    Message,
    GadgetCharged,

    /// <summary>A power-up starts.</summary>
    PowerUp,
    Spring,
    FreezeShot,
    Freeze,
    Flames,
    Suction,
    Unfold,
    Wind,
    Rockets,
    Engine,
    Crash,
    EngineRev,
    Skid,
    Whoosh,

    Coo,
    Wingbeats,
    Magnet,
    Revive,
    Roar,
    Laugh,
    Explosion,
    ChargeUp,

    Whistle,
    DroneAlarm,
    LaserHum,
    Zap,
    Shatter,
    Milestone,
    Reward,
    RewardFlight,
    CaseOpen,
    CardReveal,
    LevelUp,

    Victory,

    Defeat,
    Horn,
    Bell,

    LagoonAmbience,
    CapitalAmbience,
    JungleAmbience,
    TunnelAmbience,
}
