/*
 * Gives each objective key an item entry with an icon that hints at the task. Entries walks all
 * values of the enum without a filter, and IconOf groups related keys under one picture.
 */
using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Objectives;

namespace Talvo.Content.Catalogs;

internal sealed class ObjectiveCatalog : ItemCatalog<ObjectiveDataBase, ObjectiveData, ObjectiveKeys>
{
    protected override ObjectiveData[] Entries => [.. Enum.GetValues<ObjectiveKeys>().Select(key => Item(key, IconOf(key)))];

    /// <summary>
    /// The first matching arm wins, and the ranges follow the numeric order of ObjectiveKeys, not
    /// the names. A key whose value lies from SpendMaterial4 to SpendMaterial6 gets the common
    /// gear, for example. In the vehicle arm "and" binds before "or", so it covers the range up to
    /// VehicleUse plus two single keys. The pigeon range is open at the top: a new key numbered
    /// above PigeonTimePipsa shows a pigeon unless an earlier arm names it, while an unmatched key
    /// below it falls through to the star.
    /// </summary>
    private static ScreenIcon IconOf(ObjectiveKeys key) =>
        key switch
        {
            ObjectiveKeys.Distance or ObjectiveKeys.DistanceLeft or ObjectiveKeys.DistanceMiddle or ObjectiveKeys.DistanceRight =>
                ScreenIcon.Shoe,
            ObjectiveKeys.Jump or ObjectiveKeys.JumpLeft or ObjectiveKeys.JumpMiddle or ObjectiveKeys.JumpRight or ObjectiveKeys.FlyTime =>
                ScreenIcon.Jump,
            ObjectiveKeys.Slide
            or ObjectiveKeys.SlideLeft
            or ObjectiveKeys.SlideMiddle
            or ObjectiveKeys.SlideRight
            or ObjectiveKeys.SlideKick => ScreenIcon.Slide,
            ObjectiveKeys.ActionScore => ScreenIcon.ScoreBooster,
            ObjectiveKeys.Revive => ScreenIcon.Heart,
            ObjectiveKeys.UpgradePassiveAbility => ScreenIcon.Up,
            ObjectiveKeys.SurviveDrones => ScreenIcon.Drone,
            ObjectiveKeys.DisarmEnemies => ScreenIcon.Guard,
            ObjectiveKeys.DestroyObstacles => ScreenIcon.SmashedCrate,
            ObjectiveKeys.IngameTime => ScreenIcon.Clock,
            ObjectiveKeys.CollectSoftCurrency or ObjectiveKeys.CollectSoftCurrencyinAir or ObjectiveKeys.SpendSoftCurrency =>
                ScreenIcon.Coin,
            ObjectiveKeys.SpendHardCurrency => ScreenIcon.Gem,
            ObjectiveKeys.PickupBriefcases or ObjectiveKeys.OpenLootBox => ScreenIcon.Suitcase,
            ObjectiveKeys.GadgetTime or ObjectiveKeys.GadgetUse or ObjectiveKeys.UpgradeActiveAbility => ScreenIcon.Umbrella,
            >= ObjectiveKeys.VehicleDistance
            and <= ObjectiveKeys.VehicleUse
            or ObjectiveKeys.VehicleScore
            or ObjectiveKeys.UpgradeVehicle => ScreenIcon.Car,
            ObjectiveKeys.PickupPigeons or >= ObjectiveKeys.PigeonTimePipsa => ScreenIcon.Pigeon,
            ObjectiveKeys.BuySpecialOffer => ScreenIcon.Store,
            ObjectiveKeys.WatchVideo => ScreenIcon.Video,
            ObjectiveKeys.PlayStory or ObjectiveKeys.PlayEpisode => ScreenIcon.Missions,
            ObjectiveKeys.PlayFieldTraining => ScreenIcon.Ranking,
            ObjectiveKeys.PlayAutoRun => ScreenIcon.Ticket,
            ObjectiveKeys.UpgradeCharacter => ScreenIcon.AgentCard,
            >= ObjectiveKeys.SpendAnyMaterial and <= ObjectiveKeys.SpendMaterial3 => ScreenIcon.GizmoCommon,
            >= ObjectiveKeys.SpendMaterial4 and <= ObjectiveKeys.SpendMaterial6 => ScreenIcon.GearCommon,
            >= ObjectiveKeys.SpendMaterial7 and <= ObjectiveKeys.SpendMaterial9 => ScreenIcon.FlaskCommon,
            ObjectiveKeys.CollectXCollectionItem => ScreenIcon.PuzzlePiece,
            _ => ScreenIcon.Star,
        };
}
