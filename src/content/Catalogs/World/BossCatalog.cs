/*
 * Describes the one boss fight: its arena, strength, moves, weapons, pigeon escort and cinematics.
 * AddTo fetches the weapons first, and Drosk then puts them into the entry together with assets
 * found by name.
 */
using Talvo.Art.Screen;
using Talvo.Bosses;
using Talvo.Content.Bosses;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class BossCatalog : ItemCatalog<BossModeDataBase, BossModeData, BossType>
{
    /// <summary>The only environment that has the roads for a fight.</summary>
    public const GameEnvironmentType Arena = GameEnvironmentType.Venice;

    /// <summary>
    /// Null until AddTo has run; Drosk reads it, so Entries must not be evaluated earlier.
    /// </summary>
    private BossWeapons _weapons = null!;

    protected override BossModeData[] Entries => [Drosk()];

    public override async Task AddTo(ContentBuilder content)
    {
        _weapons = await content.Of<BossWeapons>();
        await base.AddTo(content);
    }

    /// <summary>
    /// Height goes into the offset, while the distance to the character is a separate value and
    /// leaves the offset's Z at 0.
    /// </summary>
    private static BossMove Move(float height, float distance) =>
        new()
        {
            Offset = new(0, height, 0),
            DistanceFromCharacter = distance,
            MoveSpeed = 4,
        };

    private BossModeData Drosk()
    {
        var boss = Item(BossType.Drosk, ScreenIcon.BossDrosk);
        (boss.Environment, boss.Prefab, boss.IngameCamera) = (Arena, Asset(BossTemplates.Boss), Asset(GameCameras.BossCamera));
        (boss.HitPoints, boss.PowerUpPerFire, boss.BossAttackDistance, boss.TiltStrength) = (4, 3, 27, 4);

        // BossHome is split the same way: Y is the height and Z the distance. The escort position
        // below is split alike, with its Z cleared from the offset so that it is not counted
        // twice.
        boss.IdleMove = Move(BossParts.BossHome.Y, BossParts.BossHome.Z);
        boss.PrimaryMove = Move(height: 4.2f, distance: 10);
        boss.SecondaryMove = Move(height: 4.3f, distance: 8.5f);
        (boss.PrimaryWeapon, boss.SecondaryWeapon) = (_weapons.Rockets, _weapons.DisarmRay);
        // One factory serves both weapon groups, so its settings apply to rockets and disarm ray
        // alike.
        boss.PrimaryGroupFactory = boss.SecoundaryGroupFactory = new BaseWeaponGroupFactory
        {
            ActivateAtOnce = true,
            DeactivateAtOnce = true,
        };

        (boss.BossPigeonMain, boss.BossPigeons) = (Asset(BossTemplates.Carrier), [.. BossTemplates.Pigeons.Select(Asset)]);
        (boss.BossPigeonOffset, boss.BossPigeonDistance) = (BossParts.Escort with { Z = 0 }, BossParts.Escort.Z);
        (boss.PigeonMainWeapon, boss.PigeonLOWeapon) = (_weapons.PigeonBolt, _weapons.PigeonRay);

        boss.CinematicIntro = Asset(BossCinematics.Intro);
        boss.CinematicShortIntro = Asset(BossCinematics.ShortIntro);
        boss.CinematicOutro = Asset(BossCinematics.Retreat);
        boss.CinematicBossDieOutro = Asset(BossCinematics.Crash);
        boss.CinematicBossDefeateCharacterOutro = Asset(BossCinematics.Triumph);
        return boss;
    }
}
