namespace Talvo.Art.Sounds;

/// <summary>The game's sound effects and music.</summary>
public enum GameSound
{
    Coin,
    Land,
    Slide,
    Footstep,
    Hit,
    Button,
    ForwardButton,
    BackButton,
    CountdownTick,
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

    Whistle,
    DroneAlarm,
    LaserHum,
    Zap,
    Shatter,
    Reward,
    RewardFlight,
    CaseOpen,
    CardReveal,
    LevelUp,
    Horn,
    Bell,

    MenuMusic,
    RunMusic,
    LagoonAmbience,
    CapitalAmbience,
    JungleAmbience,
    TunnelAmbience,
}
