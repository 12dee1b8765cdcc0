/*
 * Creates the car control when the game data enables vehicle mode with a class of type Car. Init
 * must run after injection, and both getters return the one instance it made.
 */
using Korvat.Core.Modular;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.Timing;

namespace Talvo.Character;

/// <inheritdoc cref="VehicleControlProvider"/>
public class TalvoVehicleControlProvider : VehicleControlProvider, ControlProvider, IModule
{
    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal TimeManager _timeManager = null!;

    private VehicleControl? _vehicleControl;

    /// <summary>
    /// Null before Init and whenever the mode is off or the class is not a car, so callers must
    /// check.
    /// </summary>
    public VehicleControl? GetVehicleControl() => _vehicleControl;

    public IControl? GetControl() => _vehicleControl;

    /// <summary>Cars are the only supported vehicle class.</summary>
    public void Init()
    {
        if (_gameData.VehicleGameModeData is { IsVehicleModeEnabled: true, ClassData: { Class: VehicleClassType.Car } classData })
            _vehicleControl = new CarControl(classData, _timeManager);
    }

    public void Destroy() { }
}
