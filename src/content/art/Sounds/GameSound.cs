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
    Music,
}
