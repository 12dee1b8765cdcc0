namespace Talvo.Character;

/// <summary>What an actor moves with. The animator knows the values.</summary>
public enum StateID
{
    Normal = 0,
    Handgun = 100,
    Pigeon = 200,
    Vespa = 300,
    Jetpack = 400,
    Hoverboard = 500,
    Car = 600,
}
