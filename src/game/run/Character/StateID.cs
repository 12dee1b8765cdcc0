namespace Talvo.Character;

/// <summary>The equipment an actor moves with. The values are the animator's State_ID parameter.</summary>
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
