/*
 * Drives the gadget and vehicle abilities of one manager by hand, without a running game. The
 * constructor sets durations, cool-down and revive chance, and records gadget events as short
 * texts in _events. Tests then activate abilities, pass time through explicit updates and compare
 * states, events or revive results.
 */
using Talvo.Abilities.Ingame;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Revive;

namespace Talvo.Tests.Abilities;

public class IngameAbilityTests : StageTest
{
    private readonly List<string> _events = [];
    private readonly ReviveManager _revives = new();
    private readonly TalvoIngameAbilityManager _abilities;

    public IngameAbilityTests()
    {
        // Must come before Find, so that the listeners below are attached to the event hub that
        // exists after the reset.
        EventLocator.Destroy();
        var events = EventLocator.Find<AbilityEvents>();
        events.OnGadgetActivate.AddListener(ability => _events.Add($"{ability.ID} on"));
        events.OnGadgetDeActivate.AddListener(_ => _events.Add("off"));
        events.OnGadgetCoolDownEnd.AddListener(_ => _events.Add("charged"));
        var data = new InGameData();
        data.AbilityData.Gadget = new()
        {
            ID = 7,
            Type = GadgetType.Glide_01,
            HasGadget = true,
            Duration = 5,
            CoolDown = 3,
        };
        // At 100 the first revive is certain, which keeps the test of it free of chance.
        data.AbilityData.AddFreeReviveChance = 100;
        data.VehicleGameModeData.Duration = 10;
        _abilities = new() { _gameData = data, _reviveManager = _revives };
        _abilities.Init();
    }

    private GadgetAbility Gadget => _abilities.Gadget;

    [Fact]
    public void A_gadget_is_active_for_its_duration_and_then_cools_down()
    {
        Assert.True(Gadget.Activate());
        // Five updates of one second use up the duration of 5 but do not end the gadget yet; the
        // sixth does. The cool-down of 3 likewise ends on its fourth update.
        Advance(5);
        Assert.False(Gadget.Activate());
        Assert.Equal(["7 on"], _events);
        Advance(1);
        Assert.Equal(["7 on", "off"], _events);

        Advance(3);
        Assert.False(Gadget.Activate());
        Advance(1);
        Assert.Equal(["7 on", "off", "charged"], _events);
        Assert.True(Gadget.Activate());
    }

    [Fact]
    public void Disabled_abilities_cannot_be_activated_but_end_normally()
    {
        _abilities.Vehicle.Activate();
        _abilities.DisableAllAbilities();
        Assert.False(Gadget.Activate());
        // Disabling blocks new activations but leaves the running vehicle active, so it has to be
        // deactivated separately below.
        Assert.True(_abilities.Vehicle.IsActive());

        _abilities.DeactivateAllAbilities(instant: true);
        _abilities.EnableAllAbilities();
        Assert.False(_abilities.Vehicle.IsActive());
        Assert.False(Gadget.IsActive());
        Assert.True(Gadget.Activate());
    }

    [Fact]
    public void A_time_boost_lasts_one_ride_and_losing_all_armour_ends_it()
    {
        var vehicle = _abilities.Vehicle;
        vehicle.Activate();
        vehicle.ApplyTimeBoost();
        // The boost adds 3 to the configured 10. The vehicle then withstands two hits and ends
        // with the third.
        Assert.Equal(13, vehicle.Duration);
        for (var i = 0; i < 3; i++)
        {
            Assert.True(vehicle.IsActive());
            vehicle.ApplyArmorDmg();
        }
        Assert.False(vehicle.IsActive());

        vehicle.Update(0.1f);
        Assert.True(vehicle.Activate());
        // Back at 10: the boost does not carry over to the next ride.
        Assert.Equal(10, vehicle.Duration);
    }

    [Fact]
    public void The_free_revive_chance_applies_once()
    {
        Assert.True(_abilities.HasFlyGadget);
        Assert.Equal(ReviveResult.FreeReviveChance, Revive());
        Assert.Equal(ReviveResult.NoRevive, Revive());
    }

    private ReviveResult Revive() => _revives.GameTimeRevive().GetAwaiter().GetResult();

    /// <summary>
    /// Updates only the gadget, in whole seconds; the vehicle does not age here.
    /// </summary>
    private void Advance(int seconds)
    {
        for (var i = 0; i < seconds; i++)
            Gadget.Update(1);
    }
}
