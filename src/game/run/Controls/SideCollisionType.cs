namespace Talvo.Character;

/// <summary>Selects the obstacles that bounce the runner back on a side hit.</summary>
public enum SideCollisionType
{
    All = 0,
    UndestroyableRamps = 1,
}
