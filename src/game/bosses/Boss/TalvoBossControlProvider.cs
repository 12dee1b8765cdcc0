/*
 * Builds one TalvoBossController in Init from the run's boss data and hands out that same instance
 * through both getters. In a run without a boss fight the field stays null, so the getters return
 * null and Destroy does nothing; callers must allow for that.
 */
using Korvat.Core.Modular;
using Talvo.GameLogic;

namespace Talvo.Bosses;

/// <summary>The module that creates the boss controller from the run's data.</summary>
public class TalvoBossControlProvider : BossControlProvider, IModule
{
    [Inject]
    internal InGameData _gameData = null!;

    private TalvoBossController? _controller;

    public void Init()
    {
        // The pattern also fails when BossMode itself is null.
        if (_gameData.BossMode is not { HasBossFight: true } boss)
            return;
        _controller = new(
            boss.BossAsset!,
            boss.PrimaryWeaponFactory!,
            boss.SecondaryWeaponFactory!,
            boss.PrimaryWeaponGroup!,
            boss.SecondaryWeaponGroup!
        )
        {
            IdleMove = boss.IdleMove!,
            PrimaryMove = boss.PrimaryMove!,
            SecondaryMove = boss.SecondaryMove!,
            MaxHealth = boss.Hitpoints,
            BlendStrength = boss.TiltStrength,
        };
    }

    public BossController? GetBossControl() => _controller;

    public TalvoBossController? GetTalvoBossControl() => _controller;

    public void Destroy() => _controller?.Destroy();
}
