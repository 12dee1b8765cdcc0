using Talvo.Data;
using Talvo.GameLogic;

namespace Talvo.Game.Tests;

/// <summary>Gives a free run equipment that the player does not own and that lasts for the whole run.</summary>
internal static class RunEquipment
{
    private const float Duration = 1000;

    /// <summary>Unlocks the selected agent's gadget.</summary>
    public static void GiveGadget(this InGameData data) =>
        (data.AbilityData.Gadget!.HasGadget, data.AbilityData.Gadget.Duration) = (true, Duration);

    public static void GiveCar(this InGameData data)
    {
        var car = VehicleData.GetData(VehicleType.Car_01)!;
        var assets = ServiceLocator.Get<AssetManager>();
        data.VehicleGameModeData = new()
        {
            ID = car.UniqueID,
            Duration = Duration,
            ClassData = VehicleClassData.GetData(car.Class),
            VehicleAsset = assets.LoadAsset<SceneObject>(car.MainPrefab),
            Camera = assets.LoadAsset<VirtualCamera>(car.Camera),
        };
    }
}
