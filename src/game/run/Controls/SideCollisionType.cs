namespace Talvo.Character;

/// <summary>What throws a runner back who changes lanes into its side.</summary>
public enum SideCollisionType
{
    All = 0,
    UndestroyableRamps = 1,
}
