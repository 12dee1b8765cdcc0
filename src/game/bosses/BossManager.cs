using Korvat.Core.Modular;
using Talvo.Definitions;
using Talvo.GameLogic;

namespace Talvo.Bosses;

/// <summary>The boss fights of a run. There are none yet.</summary>
public class BossManager : IBossManager, IUpdateableModule
{
    [Inject]
    internal InGameData _data = null!;

    /// <summary>Tells whether the boss was beaten.</summary>
    public Action<bool>? BossFightEnd { get; set; }
    public BossType BossType => _data.BossMode.BossType;

    /// <summary>Until the first one of the run begins.</summary>
    public bool FirstBossFight { get; set; } = true;

    /// <summary>In the last fight.</summary>
    public bool BossKilled { get; set; }

    public void Init() { }

    public void OnUpdate(float deltatime) { }

    public bool CanSpawnBoss() => false;

    public void SpawnBoss() => FirstBossFight = false;

    public void ChargerPickup() { }

    public void Destroy() { }
}
