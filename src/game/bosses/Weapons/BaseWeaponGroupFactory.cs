/*
 * Copies the authored settings into a new group on each call; the group starts without weapons, so
 * the caller has to assign them.
 */
using Stage;

namespace Talvo.Bosses;

/// <summary>The authored settings of a <see cref="BaseWeaponGroup"/>.</summary>
[Authored]
public class BaseWeaponGroupFactory : WeaponGroupFactory
{
    public bool ActivateAtOnce;
    public bool DeactivateAtOnce;
    public bool RandomOrder;

    public WeaponGroup GetWeaponGroup() =>
        new BaseWeaponGroup
        {
            ActivateAtOnce = ActivateAtOnce,
            DeactivateAtOnce = DeactivateAtOnce,
            RandomOrder = RandomOrder,
        };
}
