namespace Talvo.Bosses;

/// <summary>Creates the weapon group of a boss.</summary>
public interface WeaponGroupFactory
{
    WeaponGroup GetWeaponGroup();
}
