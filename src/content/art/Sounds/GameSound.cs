namespace Talvo.Art.Sounds;

/// <summary>The sounds of the game by what is heard.</summary>
public enum GameSound
{
    Coin,
    Jump,
    Land,
    Slide,
    Footstep,
    Hit,
    Button,
    ForwardButton,
    BackButton,

    /// <summary>Something good begins.</summary>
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

    MenuMusic,
    RunMusic,
    LagoonAmbience,
    CapitalAmbience,
    JungleAmbience,
}
