/*
 * Packs the one vehicle class, which the cars in VehicleCatalog refer to by its type.
 */
using Talvo.Art.Screen;
using Talvo.Art.Streets;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>Each vehicle class drives in exactly one environment.</summary>
internal sealed class VehicleClassCatalog : Catalog<VehicleClassDataBase, VehicleClassData>
{
    protected override VehicleClassData[] Entries =>
        [
            new()
            {
                // SwipeSpeed is lane width divided by the runners' lane change duration of 0.075
                // seconds, about 13.3 per unit of width, so it scales if the ride's lanes are
                // widened.
                Class = VehicleClassType.Car,
                Environment = GameEnvironmentType.Washington,
                LocalizationName = "VehicleClass_Car",
                SpriteData = Asset(ItemIcons.NameOf(ScreenIcon.Car)),
                Speed = 19,
                SwipeSpeed = RideLayout.LaneWidth / CharacterClassCatalog.LaneChangeDuration,
                SwipeDistance = 1.4f,
            },
        ];
}
