/*
 * Reacts to the runner touching a pickup on the track. OnCollidedToLaneObjectPickUp filters the
 * contact through CanCollide, then branches on the pickup type to collect the object and hand out
 * its reward. Most of the branches depend on the current mode: Collect plays the pickup's own hit
 * effect, while CollectInVehicle lets the vehicle control show the effect. A pickup type without a
 * case is ignored.
 */
using System.Numerics;
using Korvat.Logging;
using Stage;
using Talvo.Effects;
using Talvo.Powerups;
using Talvo.Track;

namespace Talvo.Character;

/// <content>Pickup handling. A pickup is marked for despawn before events are raised, so it counts only once.</content>
public partial class CharacterManager
{
    public void OnCollidedToLaneObjectPickUp(LaneObjectPickup pickup, Collider collider)
    {
        if (!CanCollide(pickup))
            return;
        switch (pickup.PickupType)
        {
            case LaneObjectPickup.PickupObjectType.Coin:
                Collect(pickup, collider);
                _characterEvents.CoinPickup.Raise();
                break;
            case LaneObjectPickup.PickupObjectType.Pigeon:
                PickUpPigeon(pickup);
                break;
            case LaneObjectPickup.PickupObjectType.TimeExtension:
                PickUpTime(pickup, collider);
                break;
            case LaneObjectPickup.PickupObjectType.Suitcase:
                PickUpSuitcase(pickup, collider);
                break;
            case LaneObjectPickup.PickupObjectType.BossFightWeaponCharger:
                Collect(pickup, collider);
                _bossManager.ChargerPickup();
                break;
            case LaneObjectPickup.PickupObjectType.CoinBundle:
                Collect(pickup, collider);
                _characterEvents.CoinBundlePickup.Raise();
                // The active control is told about the bundle whichever mode is running, and
                // nothing happens if no control is active.
                _activeControl?.PowerupActivated(LaneObjectPickup.PickupObjectType.CoinBundle);
                break;
            case LaneObjectPickup.PickupObjectType.DistanceBooster:
                PickUpBooster(pickup, BoostersType.DistanceBooster);
                break;
            case LaneObjectPickup.PickupObjectType.ScoreBooster:
                PickUpBooster(pickup, BoostersType.ScoreBooster);
                break;
        }
    }

    private void PickUpPigeon(LaneObjectPickup pickup)
    {
        // The enum value and the class are separate facts about a pickup, so a mismatch is logged
        // and the pickup is left untouched.
        if (pickup is not LaneObjectPigeon pigeon)
        {
            Log.Error("Pickup type of Pigeon is not LaneObjectPigeon");
            return;
        }
        _pigeonManager.PickUpPigeon(pigeon, GetCurrentRoad()!, _transform);
        _actor.SpeechEvent(ActionType.PICKUPPIGEON);
    }

    private void PickUpTime(LaneObjectPickup pickup, Collider collider)
    {
        // In a vehicle the pickup feeds the vehicle's boost and returns early, so GainTime is not
        // called.
        if (IsVehicleMode())
        {
            CollectInVehicle(pickup);
            _abilityManager.Vehicle.ApplyTimeBoost();
            return;
        }
        Collect(pickup, collider);
        GainTime(_timeExtension);
    }

    private void PickUpSuitcase(LaneObjectPickup pickup, Collider collider)
    {
        Collect(pickup, collider);
        // ItemDrop is null in a game mode without one. The pickup's own track distance is passed
        // on, not the runner's.
        _ingameData.GameMode.ItemDrop?.PickUp(pickup.DistanceFromStart);
        _characterEvents.SuitcasePickup.Raise();
        Log.Debug("Lootbox picup at distance: {0}", Distance);
        if (IsVehicleMode())
            CollectInVehicle(pickup);
        else
            _powerupManager.DeSpawnPowerups();
        _actor.SpeechEvent(ActionType.PICKUPBRIEFCASE);
    }

    /// <summary>Boosters are collected only in a vehicle.</summary>
    private void PickUpBooster(LaneObjectPickup pickup, BoostersType type)
    {
        // Returning before CollectInVehicle leaves the booster unmarked on the track.
        if (!IsVehicleMode())
            return;
        CollectInVehicle(pickup);
        _gameplaySessionManager.BoostersManager.PickupBooster(type);
    }

    /// <summary>Collects a pickup and plays the vehicle's effect for it.</summary>
    private void CollectInVehicle(LaneObjectPickup pickup)
    {
        pickup.MarkForDespawn();
        // Callers check IsVehicleMode first, and the unchecked access to the vehicle control
        // relies on that.
        _vehicleControl!.PowerupActivated(pickup.PickupType);
    }

    private void Collect(LaneObjectPickup pickup, Collider collider)
    {
        pickup.MarkForDespawn();
        // Measures the contact point from the middle of the body, since the capsule is 1.6 high
        // and centred at 0.8. A contact 1.3 above the runner's root gives a vertical offset of
        // 0.5.
        var offset = collider.ClosestPoint(_actor.Transform.Position) - _transform.Position - new Vector3(0, 0.8f, 0);
        pickup.PlayFX(FxEventType.INGAME_LO_CharacterHit, offset, _transform);
    }
}
