namespace Talvo.Effects;

/// <summary>The effects of a projectile or a ray.</summary>
public class WeaponAttackFxManager : FxEventManagerBase<WeaponAttackFxType>;

public enum WeaponAttackFxType
{
    Shoot,
    Hit,
}
