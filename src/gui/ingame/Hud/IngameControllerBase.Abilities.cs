/*
 * Drives the ability part of the HUD: gadget and vehicle buttons, car dial and stamina bar.
 * InitAbilities sets the starting state and subscribes the handlers; from then on events push
 * values into the row's fields or through _gui. Gadget and vehicle updates both pass through
 * SpentCharge, which turns an ability's timers into one fill value. Car mode has its own
 * visibility event, apart from the activation events that hide and restore the gadget button.
 */
using Korvat.GUIEngine;
using Korvat.Utils;
using Talvo.Abilities.Ingame;
using Talvo.Player;

namespace Talvo.GUI;

/// <content>The gadget and vehicle buttons, the car's dial and the time limit.</content>
public abstract partial class IngameControllerBase<T>
{
    /// <summary>The depth at which the gadget button is in front of the next screen.</summary>
    private const float GadgetFrontDepth = -35;

    private readonly GuiText _staminaTime = new();
    /// <summary>
    /// Whole second last written to the dial. It starts at -1, which no remaining time of zero or
    /// more produces, so the first update is written.
    /// </summary>
    private int oldTime = -1;

    /// <summary>
    /// A tap only raises _gadgetClickedEvent; whoever listens to GadgetClickedEvent has to use the
    /// gadget. The tutorial turns the lock check off.
    /// </summary>
    public void SetGadget(uint id, CharacterSkin skin, bool isTutorial) =>
        _gui.SetGadgetSlot(SkillButton(id, skin, checksLock: !isTutorial, onTap: _ => _gadgetClickedEvent.Raise()));

    public void SetVehicle(uint id, CharacterSkin skin) => _gui.SetVehicleSlot(SkillButton(id, skin, checksLock: false, onTap: null));

    public void EnableSkillComponents(bool isEnabled) => Row.SkillComponents.SetVisible(isEnabled);

    public void EnableGadgetDisplay(bool isEnabled) => SetVisible(isEnabled, Row.SkillComponents, Row.GadgetComponent);

    public virtual void EnableVehicleDisplay(bool isEnabled) => EnableSkillComponents(isEnabled);

    /// <summary>
    /// Changes only the depth; x and y are read from the component and written back.
    /// </summary>
    public void MoveFrontGadgetComponent()
    {
        var position = _gui.GadgetComponent.LocalPosition;
        Row.GadgetComponent.SetLocalPosition(position.X, position.Y, GadgetFrontDepth);
    }

    protected virtual void OnVehicleActivate(VehicleAbility vehicle) => Row.GadgetComponent.SetVisible(false);

    protected virtual void OnVehicleDeactivate(VehicleAbility vehicle) => Row.GadgetComponent.SetVisible(true);

    protected virtual void OnVehicelModeUpdate(float performance, float bonus) => Row.TachoMeterSpeed.SetSingleValue(performance);

    /// <summary>
    /// The boosters are hidden whether car mode goes on or off, so an override that wants them must
    /// show them after calling this.
    /// </summary>
    protected virtual void EnableVehicleModeDisplay(bool isEnabled)
    {
        Row.CarMode.SetVisible(isEnabled);
        SetVisible(false, Row.DistanceBooster, Row.ScoreBooster);
    }

    private static SkillDisplayModel SkillButton(uint id, CharacterSkin skin, bool checksLock, Action<DisplayModel>? onTap) =>
        new(id, skin, isProgressVisible: true, needUpgradeVFX: false, needLevel: false, checksLock, onTap);

    /// <summary>Rises from 0 to 1 while the ability is active, and falls back during its cooldown.</summary>
    private static float SpentCharge(TimeBasedAbility ability) =>
        ability.Duration < MathUtils.Epsilon ? 1
        : ability.IsActive() ? ability.ElapsedDuration / ability.Duration
        : ability.CoolDown < MathUtils.Epsilon ? 1
        : 1 - ability.ElapsedCooldown / ability.CoolDown;

    private void InitAbilities()
    {
        _gui.SetSkillComponentsPosition(_userService.Me.Settings.ControlType);
        Row.GadgetAmount.Set("");
        Row.GadgetComponent.SetVisible(true);
        Row.Stamina.SetVisible(false);
        Listen(_abilityEvents.OnGadgetUpdate, OnGadgetUpdate);
        Listen(_abilityEvents.OnVehicleUpdate, OnVehicleUpdate);
        Listen(_abilityEvents.OnVehicleActivate, OnVehicleActivate);
        Listen(_abilityEvents.OnVehicleDeActivate, OnVehicleDeactivate);
        Listen(_characterEvents.VehicleModeUpdate, OnVehicelModeUpdate);
        Listen(_characterEvents.StaminaChanged, OnStaminaChanged);
        Listen(_guiEvents.CarModeGUIVisibilityChanged, EnableVehicleModeDisplay);
    }

    private void OnGadgetUpdate(TimeBasedAbility gadget) => _gui.SetGadgetProgress(SpentCharge(gadget));

    private void OnVehicleUpdate(VehicleAbility vehicle)
    {
        // During the cooldown the dial keeps its last number, while the progress below still falls
        // back.
        if (vehicle.IsActive())
            SetVehicleModeTimer(vehicle.Duration - vehicle.ElapsedDuration);
        _gui.SetVehicleProgress(SpentCharge(vehicle));
    }

    private void SetVehicleModeTimer(float secondsLeft)
    {
        // Cuts the fraction and adds one, so 4.2 seconds show as 5 and the last 0.3 as 1 instead
        // of 0.
        var seconds = (int)secondsLeft + 1;
        if (seconds != oldTime)
            Row.TachoMeterTimer.SetSingleValue(oldTime = seconds);
    }

    private void OnStaminaChanged(float elapsed, float limit)
    {
        Row.Stamina.SetVisible(true);
        // The bar empties as time passes: 3 elapsed of 12 gives 0.75.
        Row.StaminaProgress.SetSingleValue(1 - elapsed / limit);
        // The clamp stops the number at 0 when elapsed overruns the limit: 13.5 of 12 gives -1,
        // shown as 0.
        Row.StaminaTime.SetSingleValue(_staminaTime.Append(Math.Clamp((int)(limit - elapsed), 0, (int)limit), startIdx: 0));
    }
}
