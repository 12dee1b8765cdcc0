using Korvat.Core.Modular;
using Talvo.Cameras;
using Talvo.GameLogic;

namespace Talvo.Bosses;

/// <summary>The module that creates the escort from the run's data.</summary>
public class BossPigeonControllerProvider : IModule
{
    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal CameraManagerBase _cameramanager = null!;

    private MainBossPigeonController? _controller;

    public void Init()
    {
        if (_gameData.BossMode is not { BossAsset: not null } boss)
            return;
        var factory = new TalvoBossPigeonFactory(_cameramanager, boss.PigeonBossAttackWeapon!, boss.PigeonLaneObjectAttackWeapon!);
        _controller = new TalvoMainBossPigeonController(factory, boss.Pigeons, boss.PigeonMain!.Get<BossPigeonMainView>()!)
        {
            Distance = boss.PigeonDistance,
            Offset = boss.PigeonOffset,
        };
    }

    /// <summary>Null if the run has no boss.</summary>
    public MainBossPigeonController? GetBossPigeonControll() => _controller;

    /// <summary>The escort's objects are destroyed with those of the <see cref="BossManager"/>.</summary>
    public void Destroy() { }
}
