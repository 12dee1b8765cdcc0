using Korvat.Core.Modular;
using Talvo.Definitions;
using Talvo.GameLogic;

namespace Talvo.Bosses;

/// <summary>Manages the boss fights of a run. Bosses do not spawn yet.</summary>
public class BossManager : IBossManager, IUpdateableModule
{
    [Inject]
    internal InGameData _data = null!;

    /// <summary>Called with true if the boss was defeated.</summary>
    public Action<bool>? BossFightEnd { get; set; }
    public BossType BossType => _data.BossMode.BossType;

    /// <summary>True until the first fight of the run starts.</summary>
    public bool FirstBossFight { get; set; } = true;

    /// <summary>True if the boss was killed in the last fight.</summary>
    public bool BossKilled { get; set; }

    public void Init() { }

    public void OnUpdate(float deltatime) { }

    public bool CanSpawnBoss() => false;

    public void SpawnBoss() => FirstBossFight = false;

    public void ChargerPickup() { }

    public void Destroy() { }
}
