/*
 * Maps the runner's events to objective counts and action points. Most handlers do two things:
 * OnEvent counts the action for the level's objectives, and AddPoints adds the configured points,
 * with the agent's bonuses, to the action score. Distances are passed on with the raw amount as
 * the value and the percentage bonus as the extra value, which keeps the two apart in the
 * statistics. The subscriptions made here are undone by Destroy.
 */
using Talvo.Character;
using Talvo.Definitions;
using Talvo.Score;

namespace Talvo.Objectives;

/// <content>Counts the runner's own actions.</content>
public partial class ObjectiveManager
{
    private void ListenToCharacter(CharacterEvents events)
    {
        Listen(events.CoinPickup, OnCharacterPickupCoin);
        Listen(events.CoinBundlePickup, OnCharacterPickupCoinBundle);
        Listen(events.JumpOverObstacle, OnCharacterJump);
        // The lane variants only count; the points for a jump come from JumpOverObstacle, so
        // awarding them here as well would pay twice. The slide variants below follow the same
        // rule.
        Listen(events.JumpOverObstacleLeft, () => OnEvent(ObjectiveKeys.JumpLeft, 1));
        Listen(events.JumpOverObstacleRight, () => OnEvent(ObjectiveKeys.JumpRight, 1));
        Listen(events.JumpOverObstacleMiddle, () => OnEvent(ObjectiveKeys.JumpMiddle, 1));
        Listen(events.AirTime, time => OnDistance(ObjectiveKeys.FlyTime, time));
        Listen(events.SurviveDrones, () => OnEvent(ObjectiveKeys.SurviveDrones, 1));
        Listen(events.DisarmEnemies, () => OnEvent(ObjectiveKeys.DisarmEnemies, 1));
        Listen(events.DistanceTaken, distance => OnDistance(ObjectiveKeys.Distance, distance));
        Listen(events.DistanceTakenLeft, distance => OnDistance(ObjectiveKeys.DistanceLeft, distance));
        Listen(events.DistanceTakenRight, distance => OnDistance(ObjectiveKeys.DistanceRight, distance));
        Listen(events.DistanceTakenMiddle, distance => OnDistance(ObjectiveKeys.DistanceMiddle, distance));
        Listen(events.VehicleDistanceTaken, OnVehicleDistanceTaken);
        Listen(events.SlideKick, OnSlideKick);
        Listen(events.SlideUnderObstacle, OnCharacterSlide);
        Listen(events.SlideUnderObstacleLeft, () => OnEvent(ObjectiveKeys.SlideLeft, 1));
        Listen(events.SlideUnderObstacleRight, () => OnEvent(ObjectiveKeys.SlideRight, 1));
        Listen(events.SlideUnderObstacleMiddle, () => OnEvent(ObjectiveKeys.SlideMiddle, 1));
        Listen(events.SuitcasePickup, OnSuitcasePickup);
        // With 0 percent and no flat bonus the extra value is 0, so no ability raises these
        // points.
        Listen(events.SpeedUp, () => AddPoints(General.SpeedUpLane, percent: 0));
        Listen(events.SpringBoard, () => AddPoints(General.SpringBoard, Abilities.SpringboardScoreMultiplierPercent));
        Listen(events.DestroyedObstacle, OnCharacterDestroyObstacle);
        Listen(events.WrongAction, OnCharacterWrongAction);
    }

    /// <summary>The HUD shows the points, not the coin.</summary>
    private void OnCharacterPickupCoin()
    {
        OnEvent(ObjectiveKeys.CollectSoftCurrency, 1, Abilities.CoinMultiplierPercent, show: false);
        AddPoints(General.CollectSoftCurrency, Abilities.ActionScoreMultiplierPercent);
    }

    /// <summary>The HUD shows the coins, not the points.</summary>
    private void OnCharacterPickupCoinBundle()
    {
        // The number of coins in a bundle comes from the balance, but the points added below are
        // those of a single coin.
        OnEvent(ObjectiveKeys.CollectSoftCurrency, PointsFor(General.CoinBundlePickup), Abilities.CoinMultiplierPercent);
        AddPoints(General.CollectSoftCurrency, Abilities.ActionScoreMultiplierPercent, show: false);
    }

    private void OnCharacterJump()
    {
        OnEvent(ObjectiveKeys.Jump, 1);
        // AddJumpScore is a flat bonus on top of the jump's points, and the percentage applies to
        // both; AddPoints has the formula. The slide kick works the same way with its own bonus.
        AddPoints(General.Jump, Abilities.ActionScoreMultiplierPercent, Abilities.AddJumpScore);
    }

    private void OnCharacterSlide()
    {
        OnEvent(ObjectiveKeys.Slide, 1);
        AddPoints(General.Slide, Abilities.ActionScoreMultiplierPercent);
    }

    private void OnSlideKick()
    {
        OnEvent(ObjectiveKeys.SlideKick, 1);
        AddPoints(General.SlideKick, Abilities.ActionScoreMultiplierPercent, Abilities.AddSlideKickScore);
    }

    private void OnSuitcasePickup()
    {
        OnEvent(ObjectiveKeys.PickupBriefcases, 1);
        // Uses the briefcase percentage alone, unlike a pigeon, which adds its own to the general
        // action percentage.
        AddPoints(General.PickupBriefcase, Abilities.BriefcasePickupScoreMultiplierPercent);
    }

    private void OnCharacterDestroyObstacle()
    {
        OnEvent(ObjectiveKeys.DestroyObstacles, 1);
        AddPoints(General.DestroyObstacle, Abilities.ActionScoreMultiplierPercent);
    }

    /// <summary>A penalty greater than the score is ignored.</summary>
    private void OnCharacterWrongAction(float penalty)
    {
        // Keeps a penalty from pushing the action score below zero: at a score of 30, a penalty of
        // 30 is taken and one of 31 is dropped entirely, not reduced. The penalty is sent as a
        // negative amount, so it must arrive here as a positive one.
        if (penalty <= ScoreController.GetActionScore(ScoreController.Stats))
            OnEvent(ObjectiveKeys.ActionScore, -penalty);
    }

    private void OnDistance(ObjectiveKeys key, float distance)
    {
        // One percentage serves both the distance and its points. For a distance of 40 at 25
        // percent the count gets 40 plus 10 extra; at 2 points per unit the score gets 80 plus 20
        // extra.
        var percent = Abilities.DistanceMultiplierPercent;
        OnEvent(key, distance, distance * percent / 100);
        AddPoints(General.Distance, distance, percent, bonus: 0, show: true);
    }

    private void OnVehicleDistanceTaken(float distance)
    {
        // Distance and score use different bonuses here. For 50 units at 10 percent the distance
        // gets 5 extra; at 3 points per unit and an action bonus of 20 percent the score gets 150
        // plus 30 extra. The points go to VehicleScore, not to ActionScore, and the HUD shows only
        // the distance.
        OnEvent(ObjectiveKeys.VehicleDistance, distance, distance * Abilities.VehicleDistanceMultiplierPercent / 100);
        var points = PointsFor(General.VehicleDistance) * distance;
        OnEvent(ObjectiveKeys.VehicleScore, points, points * Abilities.ActionScoreMultiplierPercent / 100, show: false);
    }
}
