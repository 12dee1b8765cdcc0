using Korvat.Core.Modular;
using Korvat.Utils;
using Stage;
using Talvo.Cameras;
using Talvo.Character;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;

namespace Talvo.Bosses;

/// <summary>
/// Schedules and runs the boss fights of a run. The player wins when the boss has no health left, and loses with the last escort pigeon. In
/// a run without a fight the manager stays idle.
/// </summary>
public partial class BossManager : IBossManager, IUpdateableModule
{
    /// <summary>Metres of road in which the boss charges a shot at a pigeon.</summary>
    private const float ChargeDistance = 150;

    [Inject]
    internal InGameData _data = null!;

    [Inject]
    internal CharacterManager _characterManager = null!;

    [Inject]
    internal BossControlProvider _controlProvider = null!;

    [Inject]
    internal CameraManagerBase _cameraManager = null!;

    [Inject]
    internal BossPigeonControllerProvider _bossPigeonControllerProvider = null!;

    /// <summary>Set in runs with a boss fight; see <see cref="HasBossFight"/>.</summary>
    internal BossController _control = null!;
    internal MainBossPigeonController _pigeonControl = null!;

    private BossEvents _events = null!;
    private SphereCollider _bossAttackCollider = null!;

    /// <summary>The parent of the boss and the escort; null until the first fight.</summary>
    private Transform? _transform;
    private bool _isBossActive;
    private float _nextBossFightStart;
    private float _currentTime;

    /// <summary>Called with true if the boss was defeated.</summary>
    public Action<bool>? BossFightEnd { get; set; }
    public BossType BossType => _data.BossMode.BossType;
    public bool HasBossFight => _control is not null;
    public bool IsBossActive => _isBossActive && !IsDestroyed;

    /// <summary>True until the first fight of the run starts.</summary>
    public bool FirstBossFight { get; set; } = true;

    /// <summary>Whether a defeat in the last fight kills the boss, rather than driving it off.</summary>
    public bool BossKilled { get; set; }

    public void Init()
    {
        _control = _controlProvider.GetBossControl()!;
        if (HasBossFight)
            ResetBossFightStart();
    }

    public void OnUpdate(float deltatime)
    {
        if (IsBossActive)
            UpdateFight(deltatime);
        else if (!MathUtils.Approximately(deltatime, 0, MathUtils.Epsilon))
            _currentTime += Clock.UnscaledDelta;
    }

    public bool CanSpawnBoss() => HasBossFight && !IsBossActive && _nextBossFightStart < _currentTime;

    /// <summary>During a fight, this starts the fight over.</summary>
    public void SpawnBoss()
    {
        if (!HasBossFight)
            return;
        _transform ??= Initialize();
        _cameraManager.SwitchToBossFight();
        _control.Activate();
        _isBossActive = true;
        _pigeonControl.Reset();
        _pigeonControl.Activate();
        _events.BossFightStarted.Raise(BossType);
        _transform.SceneObject.IsActive = true;
        _bossAttackCollider.Enabled = true;
        FirstBossFight = _pigeonAttackScheduled = _bossAttackActive = _pigeonAttackActive = false;
    }

    public void RepositionBoss()
    {
        if (IsBossActive)
            _control.ResetPosition();
    }

    /// <summary>Does nothing between fights.</summary>
    public void EndBossFight(bool bossKilled)
    {
        if (!IsBossActive)
            return;
        BossKilled = !_data.BossMode.BossInfinityLife;
        _cameraManager.SwitchToNormalMode();
        DeSpawnBoss();
        BossFightEnd?.Invoke(bossKilled);
    }

    public void Destroy() => Objects.Destroy(_transform?.SceneObject);

    private Transform Initialize()
    {
        var character = _characterManager.PathTransform;
        _events = EventLocator.Find<BossEvents>();
        _control.Init(character, _cameraManager);
        (_control.OnBossStateChanged, _control.OnBossChargedUp) = (OnBossStateChanged, OnBossWeaponCharged);
        _control.ChargeDistance = ChargeDistance;
        _pigeonControl = _bossPigeonControllerProvider.GetBossPigeonControll()!;
        _pigeonControl.Init(character);
        _pigeonControl.TargetHit += ApplyHitOnBoss;
        _bossAttackCollider = TriggerUtils.AddBossSphere(
            "BossAttackCollider",
            character.Transform,
            _data.BossMode.BossAttackDistance,
            owner: this,
            BossAttackCollider
        );

        var root = new SceneObject("BossManager").Transform;
        _control.pathTransform.Transform.SetParent(root);
        _pigeonControl.pathTransform.Transform.SetParent(root);
        return root;
    }

    private void UpdateFight(float deltatime)
    {
        _control.Update(deltatime);
        _pigeonControl.Update(deltatime);
        _events.BossHealtUpdatePercent.Raise(Math.Clamp(_control.CurrentHealt / _control.MaxHealth, 0, 1));
        if (!_pigeonAttackScheduled || _bossAttackActive)
            return;
        _pigeonAttackScheduled = false;
        TaskRunner.Run(Shoot());
    }

    private void DeSpawnBoss()
    {
        _bossAttackCollider.Enabled = false;
        _isBossActive = false;
        _control.Deactivate();
        _transform!.SceneObject.IsActive = false;
        _pigeonControl.Deactivate();
        ResetBossFightStart();
    }

    private void ResetBossFightStart()
    {
        _nextBossFightStart = SharedRandom.Range(_data.BossMode.MinTimeBetweenBossFights, _data.BossMode.MaxTimeBetweenBossFights);
        _currentTime = 0;
        EngineLog.Write($"[BOSS MANAGER]Next bossfight in : {(int)_nextBossFightStart} seconds");
    }
}
