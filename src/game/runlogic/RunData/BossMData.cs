using System.Numerics;
using Stage;
using Talvo.Bosses;
using Talvo.Definitions;

namespace Talvo.GameLogic;

/// <summary>The boss fight data of a run. The other fields are unused unless <see cref="HasBossFight"/> is set.</summary>
public class BossMData
{
    public BossType BossType;
    public bool HasBossFight;
    public VirtualCamera? IngameCamera;
    public Director? BossIntroAsset;

    /// <summary>Used from the second fight on.</summary>
    public Director? BossShortIntroAsset;
    public Director? BossOutroAsset;
    public Director? BossDieOutroAsset;
    public Director? BossDefeateCharacterOutroAsset;
    public SceneObject? BossAsset;
    public SceneObject? Projectile;
    public float PigeonCameraBlendTime;

    /// <summary>The parent of the other pigeons.</summary>
    public SceneObject? PigeonMain;
    public BaseBossPigeonView[] Pigeons = [];
    public WeaponControlFactory? PigeonBossAttackWeapon;

    /// <summary>Throws lane objects.</summary>
    public WeaponControlFactory? PigeonLaneObjectAttackWeapon;
    public float PigeonDistance;
    public Vector3 PigeonOffset;
    public WeaponGroupFactory? PrimaryWeaponGroup;
    public WeaponControlFactory? PrimaryWeaponFactory;
    public WeaponGroupFactory? SecondaryWeaponGroup;
    public WeaponControlFactory? SecondaryWeaponFactory;
    public BossMove? IdleMove;
    public BossMove? PrimaryMove;
    public BossMove? SecondaryMove;

    /// <summary>Relative to the runner. Distances are measured along the road.</summary>
    public Vector3 Offset;
    public float DistanceFromCharacter;
    public Vector3 AttackMoveOffset;
    public float AttackMoveDistance;
    public float AttackMoveSpeed;
    public Curve? XProjectileTrajectory;
    public Curve? YProjectileTrajectory;
    public Curve? ProjectileProgressCurve;
    public float ProjectileSpeed;
    public float TiltStrength;
    public float BossAttackDistance;
    public bool BossInfinityLife;

    /// <summary>Seconds.</summary>
    public float MinTimeBetweenBossFights;
    public float MaxTimeBetweenBossFights;
    public int Hitpoints;

    /// <summary>The number of charge pickups required for one shot.</summary>
    public int ChargesPerHit;
}
