using Korvat.Core.Modular;
using Talvo.GameLogic;

namespace Talvo.Abilities.Ingame;

/// <summary>The gadget and the ride of a run.</summary>
public class TalvoIngameAbilityManager : IUpdateableModule
{
    [Inject]
    internal InGameData _gameData = null!;

    public GadgetAbility Gadget { get; private set; } = null!;
    public VehicleAbility Vehicle { get; private set; } = null!;

    public void Init()
    {
        Gadget = new(_gameData.AbilityData.Gadget);
        Vehicle = new(_gameData.VehicleGameModeData);
    }

    /// <summary>Abilities last equally long however fast the game has become.</summary>
    public void OnUpdate(float deltatime)
    {
        Gadget.Update(GameSpeedManager.RealDeltatime);
        Vehicle.Update(GameSpeedManager.RealDeltatime);
    }

    public void EnableAllAbilities() => Gadget.Disabled = Vehicle.Disabled = false;

    public void ToggleGadgetDisable(bool isDisabled) => Gadget.Disabled = isDisabled;

    public void Destroy() { }
}
