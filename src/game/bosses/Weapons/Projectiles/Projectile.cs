namespace Talvo.Bosses;

/// <summary>The attack of a <see cref="ProjectileWeaponControl"/>. It faces +z.</summary>
public class Projectile : PoolableWeaponAttack;
