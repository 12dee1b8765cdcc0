/*
 * Packs three cars that differ only in type, portrait and main prefab; they share the class, the
 * ride camera and both cinematics.
 */
using Talvo.Content.Cinematics;
using Talvo.Content.Gear.Cars;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class VehicleCatalog : ItemCatalog<VehicleDataBase, VehicleData, VehicleType>
{
    protected override VehicleData[] Entries => [Car(VehicleType.Car_01), Car(VehicleType.Car_02), Car(VehicleType.Car_03)];

    private VehicleData Car(VehicleType type)
    {
        var car = Item(type);
        car.SpriteData = Asset(CarTemplates.PortraitOf(type));
        car.Class = VehicleClassType.Car;
        car.MainPrefab = Asset(CarTemplates.NameOf(type));
        // Must equal the name that GameCameras gives the ride camera, as the reference is by name.
        car.Camera = Asset("general_VehicleCam");
        car.CinematicIntro = Asset(CarCinematics.Intro);
        car.CinematicOutro = Asset(CarCinematics.Outro);
        return car;
    }
}
