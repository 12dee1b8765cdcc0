namespace Talvo.Bosses;

/// <summary>Creates the weapons of one type.</summary>
public interface WeaponControlFactory
{
    WeaponControl CreateWeaponControl();
    void Destroy();
}
