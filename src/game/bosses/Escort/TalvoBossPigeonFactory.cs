/*
 * Requests two weapon controls per pigeon and passes them on with the slot's parts and the shared
 * camera manager. The first weapon factory serves attacks on the boss, the second lane objects;
 * both have the same type, so swapped arguments would still compile.
 */
using Stage;
using Talvo.Cameras;

namespace Talvo.Bosses;

/// <inheritdoc cref="BossPigeonFactory"/>
public class TalvoBossPigeonFactory(
    CameraManagerBase cameraManager,
    WeaponControlFactory mainWeaponFactory,
    WeaponControlFactory laneObjectWeaponFactory
) : BossPigeonFactory
{
    public BossPigeonController CreateController(
        BossPigeonView view,
        Transform slot,
        Animator parentAnimator,
        ActionCamera attackCamera,
        ActionCamera hitCamera
    ) =>
        new TalvoBossPigeonController(
            mainWeaponFactory.CreateWeaponControl(),
            laneObjectWeaponFactory.CreateWeaponControl(),
            view,
            parentAnimator,
            attackCamera,
            hitCamera,
            cameraManager
        );
}
