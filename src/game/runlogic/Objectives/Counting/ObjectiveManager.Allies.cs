/*
 * Subscribes to the events of gadgets, vehicles, pigeons, bosses and the run itself, and turns
 * them into counts and action points. Activating an item adds its id to _actualEventIds and
 * deactivating it removes the id; in between, OnEvent counts what happens under that id as well.
 * The activation handlers add the id before they count, so the use itself also counts for the
 * item.
 */
using Talvo.Abilities.Ingame;
using Talvo.Bosses;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.Score;

namespace Talvo.Objectives;

/// <content>Counts the events of gadgets, vehicles, pigeons and bosses.</content>
public partial class ObjectiveManager
{
    private void ListenToAbilities(AbilityEvents events)
    {
        Listen(events.OnGadgetActivate, OnActivateGadget);
        // Remove takes out a single entry, so a gadget activated twice stays active until its
        // second deactivation.
        Listen(events.OnGadgetDeActivate, gadget => _actualEventIds.Remove(gadget.ID));
    }

    private void ListenToBosses(BossEvents events)
    {
        // A hit earns points but has no objective count of its own; defeating the boss has both.
        Listen(events.BossHit, _ => AddPoints(General.HitBigBoss, Abilities.ActionScoreMultiplierPercent));
        Listen(events.BossDefeated, OnBossDefeated);
    }

    private void ListenToPigeons(PigeonEvents events)
    {
        Listen(events.PigeonPicked, OnPigeonPicked);
        Listen(events.PigeonDuration, OnPigeonDuration);
        Listen(events.PigeonDeactivated, id => _actualEventIds.Remove(id));
    }

    private void ListenToRun()
    {
        Listen(_o_Events.VehicleDistanceTaken, OnVehicleDistanceTaken);
        Listen(_o_Events.ActivateVehicle, OnActivateVehicle);
        Listen(_o_Events.DeactivateVehicle, id => _actualEventIds.Remove(id));
        Listen(_o_Events.GadgetTimeChanged, (_, time) => OnEvent(ObjectiveKeys.GadgetTime, time));
        Listen(_o_Events.Revive, OnRevive);
        Listen(_o_Events.IngameTime, time => OnEvent(ObjectiveKeys.IngameTime, time));
        Listen(_o_Events.VehicleTime, time => OnEvent(ObjectiveKeys.VehicleTime, time));
        Listen(_o_Events.GadgetTime, time => OnEvent(ObjectiveKeys.GadgetTime, time));
        // Counts towards the same objective as a suitcase, but awards no action points.
        Listen(_o_Events.PickupLootbox, _ => OnEvent(ObjectiveKeys.PickupBriefcases, 1));
        Listen(EventLocator.Find<ScoreEvents>().BoosterApplied, OnBoostApplied);
    }

    private void OnActivateGadget(ITalvoActiveAbility gadget)
    {
        _actualEventIds.Add(gadget.ID);
        OnEvent(ObjectiveKeys.GadgetUse, 1);
        AddPoints(General.GadgetUse, Abilities.ActionScoreMultiplierPercent);
    }

    private void OnActivateVehicle(uint id)
    {
        _actualEventIds.Add(id);
        OnEvent(ObjectiveKeys.VehicleUse, 1);
        AddPoints(General.VehicleUse, Abilities.ActionScoreMultiplierPercent);
    }

    private void OnPigeonPicked(uint id)
    {
        _actualEventIds.Add(id);
        OnEvent(ObjectiveKeys.PickupPigeons, 1);
        // The two percentages are added, not compounded: 10 and 20 make 30 percent, so 50 points
        // earn 15 extra.
        AddPoints(General.PickupPigeon, Abilities.ActionScoreMultiplierPercent + Abilities.PigeonPickupScoreMultiplierPercent);
    }

    private void OnPigeonDuration(uint id, float duration)
    {
        // The id is read as a pigeon type and mapped to that type's duration key. A key of 0 means
        // there is nothing to count.
        if (PigeonEnumFactory.Get((PigeonType)id) is not 0 and var key)
            OnEvent(key, duration);
    }

    private void OnBossDefeated(BossType boss)
    {
        OnEvent(ObjectiveKeys.BeatBigBoss, 1);
        AddPoints(General.BeatBigBoss, Abilities.ActionScoreMultiplierPercent);
    }

    private void OnRevive()
    {
        OnEvent(ObjectiveKeys.Revive, 1);
        AddPoints(General.Revive, Abilities.ActionScoreMultiplierPercent);
    }

    /// <summary>
    /// The boost goes into the extra value, so an additive boost leaves the player's own count
    /// unchanged. A boost that is not additive replaces the count and passes OnEvent's zero check
    /// even when it is 0.
    /// </summary>
    private void OnBoostApplied(Powerups.Booster booster, ObjectiveKeys key, bool additive) =>
        OnEvent(key, 0, booster.BoostValue, additive, show: false);
}
