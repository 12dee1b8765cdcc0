/*
 * Describes boss fights as catalog data: the boss's moves, weapons, cinematics, escorting pigeons
 * and positions relative to the runner. Each entry inherits its id and BossType key from
 * UniqueItemData and gets its place in the Bosses catalog through BossModeDataBase. The two
 * lookups go through AssetDataBase.Find, which loads the catalogs on first use.
 */
using System.Numerics;
using Stage;
using Talvo.Bosses;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>A boss and the settings of its fight.</summary>
public class BossModeData : UniqueItemData<BossType>
{
    /// <summary>The environment in which the boss appears.</summary>
    public GameEnvironmentType Environment;
    public AssetData Prefab = new();
    public float TiltStrength;
    /// <summary>
    /// The three moves start as empty objects, whereas weapons, factories and cinematics stay null
    /// until authored, so code reading those must handle null.
    /// </summary>
    public BossMove IdleMove = new();
    public BossMove PrimaryMove = new();
    public BossMove SecondaryMove = new();

    [Authored]
    public WeaponGroupFactory? PrimaryGroupFactory;
    public WeaponSetup? PrimaryWeapon;

    [Authored]
    public WeaponGroupFactory? SecoundaryGroupFactory;
    public WeaponSetup? SecondaryWeapon;
    public AssetData? CinematicIntro;
    public AssetData? CinematicShortIntro;
    public AssetData? CinematicOutro;
    public AssetData? CinematicBossDieOutro;
    public AssetData? CinematicBossDefeateCharacterOutro;

    /// <summary>The main pigeon, which carries the others.</summary>
    public AssetData? BossPigeonMain;
    /// <summary>
    /// Empty rather than null by default, so a boss without pigeons can be looped over directly.
    /// </summary>
    public AssetData[] BossPigeons = [];
    public WeaponSetup? PigeonMainWeapon;

    /// <summary>The weapon that throws lane objects.</summary>
    public WeaponSetup? PigeonLOWeapon;

    /// <summary>In seconds.</summary>
    public float PigeonCameraBlendTime;
    public Vector3 BossPigeonOffset;
    public float BossPigeonDistance;
    public AssetData? IngameCamera;

    /// <summary>Relative to the runner. Distances are measured along the road.</summary>
    public Vector3 BossOffset;
    public float DistanceFromCharacter;
    public Vector3 AttackMoveOffset;
    public float AttackMoveDistance;
    public float AttackMoveSpeed;
    public float BossAttackDistance;
    public int PowerUpPerFire;
    public float HitPoints;

    public static BossModeData? GetBossData(BossType type) =>
        AssetDataBase.Find(DataBaseType.Bosses, type, static (BossModeData data) => data.Type);

    /// <summary>
    /// If two bosses share an environment, the one authored first is returned; the later one is
    /// reachable only by its type.
    /// </summary>
    public static BossModeData? GetBossData(GameEnvironmentType environment) =>
        AssetDataBase.Find(DataBaseType.Bosses, environment, static (BossModeData data) => data.Environment);
}

public class BossModeDataBase : DataBase<BossModeData>;
