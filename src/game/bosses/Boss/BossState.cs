namespace Talvo.Bosses;

public enum BossState
{
    Idle = 0,

    /// <summary>The boss shoots at obstacles.</summary>
    PrimaryAttack = 1,

    /// <summary>The boss charges a shot at an escort pigeon.</summary>
    SecondaryAttack = 2,
}
