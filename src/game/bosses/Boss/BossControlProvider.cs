namespace Talvo.Bosses;

public interface BossControlProvider
{
    /// <summary>Null if the run has no boss fight.</summary>
    BossController? GetBossControl();
}
