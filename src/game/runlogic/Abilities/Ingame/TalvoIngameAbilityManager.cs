/*
 * Owns the gadget and vehicle abilities of one run. Init builds both from the game data and
 * registers them by type in the base class; it must run before the other instance methods, since
 * both properties are null until then. OnUpdate drives their timers. Disabling only blocks new
 * activations, so ending an ability that is running takes DeactivateAllAbilities.
 */
using Korvat.Core.Modular;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.Revive;

namespace Talvo.Abilities.Ingame;

/// <summary>Manages the run's gadget and vehicle abilities.</summary>
public class TalvoIngameAbilityManager : IngameAbilityManager, IUpdateableModule
{
    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal IReviveManager _reviveManager = null!;

    public GadgetAbility Gadget { get; private set; } = null!;
    public VehicleAbility Vehicle { get; private set; } = null!;

    public bool HasFlyGadget { get; private set; }

    /// <summary>
    /// Registration uses Dictionary.Add, so a second call throws unless ClearAbilities has run in
    /// between.
    /// </summary>
    public override void Init()
    {
        var abilities = _gameData.AbilityData;
        Gadget = new(abilities.Gadget);
        HasFlyGadget = CheckFlyGadget(abilities.Gadget);
        Vehicle = new(_gameData.VehicleGameModeData);
        AddActiveAbility(Gadget);
        AddActiveAbility(Vehicle);
        _reviveManager.PushRevive(new FreeRevive(abilities.AddFreeReviveChance));
    }

    /// <summary>Ability timers are independent of the game speed.</summary>
    public void OnUpdate(float deltatime)
    {
        Gadget.Update(GameSpeedManager.RealDeltatime);
        Vehicle.Update(GameSpeedManager.RealDeltatime);
    }

    public static bool CheckFlyGadget(Gadget? gadget) => gadget?.Type is GadgetType.Jetpack_01 or GadgetType.Glide_01;

    /// <param name="instant">Skips the exit animation.</param>
    public void DeactivateAllAbilities(bool instant)
    {
        Gadget.Deactivate(instant);
        Vehicle.Deactivate(instant);
    }

    public void DisableAllAbilities() => Gadget.Disabled = Vehicle.Disabled = true;

    /// <summary>
    /// Lifts only the Disabled flag; a gadget held back by IsBlocked or IsForbiddenByRoad still
    /// cannot activate.
    /// </summary>
    public void EnableAllAbilities() => Gadget.Disabled = Vehicle.Disabled = false;

    /// <summary>Called by road triggers and at the start of every road.</summary>
    public void ToggleGadgetDisable(bool isDisabled) => Gadget.IsForbiddenByRoad = isDisabled;

    /// <summary>
    /// Empties the lookup by type, while Gadget and Vehicle keep their references.
    /// </summary>
    public void Destroy() => ClearAbilities();
}
