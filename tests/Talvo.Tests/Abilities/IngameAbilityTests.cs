using Talvo.Abilities.Ingame;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Revive;

namespace Talvo.Tests.Abilities;

public class IngameAbilityTests : StageTest
{
    private readonly List<string> _heard = [];
    private readonly ReviveManager _revives = new();
    private readonly TalvoIngameAbilityManager _abilities;

    public IngameAbilityTests()
    {
        EventLocator.Destroy();
        var events = EventLocator.Find<AbilityEvents>();
        events.OnGadgetActivate.AddListener(ability => _heard.Add($"{ability.ID} on"));
        events.OnGadgetDeActivate.AddListener(_ => _heard.Add("off"));
        events.OnGadgetCoolDownEnd.AddListener(_ => _heard.Add("charged"));
        var data = new InGameData();
        data.AbilityData.Gadget = new()
        {
            ID = 7,
            Type = GadgetType.Glide_01,
            HasGadget = true,
            Duration = 5,
            CoolDown = 3,
        };
        data.AbilityData.AddFreeReviveChance = 100;
        data.VehicleGameModeData.Duration = 10;
        _abilities = new() { _gameData = data, _reviveManager = _revives };
        _abilities.Init();
    }

    private GadgetAbility Gadget => _abilities.Gadget;

    [Fact]
    public void A_gadget_works_for_its_time_and_then_charges()
    {
        Assert.True(Gadget.Activate());
        Pass(5);
        Assert.False(Gadget.Activate());
        Assert.Equal(["7 on"], _heard);
        Pass(1);
        Assert.Equal(["7 on", "off"], _heard);

        Pass(3);
        Assert.False(Gadget.Activate());
        Pass(1);
        Assert.Equal(["7 on", "off", "charged"], _heard);
        Assert.True(Gadget.Activate());
    }

    [Fact]
    public void What_is_disabled_cannot_be_set_off_and_ends_as_usual()
    {
        _abilities.Vehicle.Activate();
        _abilities.DisableAllAbilities();
        Assert.False(Gadget.Activate());
        Assert.True(_abilities.Vehicle.IsActive());

        _abilities.DeactivateAllAbilities(instant: true);
        _abilities.EnableAllAbilities();
        Assert.False(_abilities.Vehicle.IsActive());
        Assert.False(Gadget.IsActive());
        Assert.True(Gadget.Activate());
    }

    [Fact]
    public void More_time_and_less_armour_are_for_one_ride()
    {
        var vehicle = _abilities.Vehicle;
        vehicle.Activate();
        vehicle.ApplyTimeBoost();
        Assert.Equal(13, vehicle.Duration);
        for (var i = 0; i < 3; i++)
        {
            Assert.True(vehicle.IsActive());
            vehicle.ApplyArmorDmg();
        }
        Assert.False(vehicle.IsActive());

        vehicle.Update(0.1f);
        Assert.True(vehicle.Activate());
        Assert.Equal(10, vehicle.Duration);
    }

    [Fact]
    public void An_agent_brings_his_chance_of_one_free_revive()
    {
        Assert.True(_abilities.HasFlyGadget);
        Assert.Equal(ReviveResult.FreeReviveChance, Revive());
        Assert.Equal(ReviveResult.NoRevive, Revive());
    }

    private ReviveResult Revive() => _revives.GameTimeRevive().GetAwaiter().GetResult();

    private void Pass(int seconds)
    {
        for (var i = 0; i < seconds; i++)
            Gadget.Update(1);
    }
}
