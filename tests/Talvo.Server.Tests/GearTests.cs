using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.Character;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.Server.Tests;

/// <summary>Agents use what they have on the game's own streets. Nothing that is said to be wrong goes unnoticed.</summary>
public sealed class GearTests : GameTest
{
    private const int Distance = 1000;

    /// <summary>On foot: nobody steers there, and streets have ends.</summary>
    private const int ShortDistance = 150;

    [Theory]
    [InlineData(CharacterSkinType.Rennik1, GadgetType.Vacuum_01, typeof(GadgetVacuum))]
    [InlineData(CharacterSkinType.Dravel1, GadgetType.FlameThrowerUmbrella_01, typeof(GadgetUmbrella))]
    [InlineData(CharacterSkinType.Yarla1, GadgetType.FreezeGun_01, typeof(GadgetFreezeGun))]
    [InlineData(CharacterSkinType.Rennik2, GadgetType.Jetpack_01, typeof(GadgetGlideSuit))]
    [InlineData(CharacterSkinType.Yarla2, GadgetType.Glide_01, typeof(GadgetGlideSuit))]
    public void An_agent_carries_the_gadget_that_he_owns_and_it_works_on_the_way(CharacterSkinType agent, GadgetType type, Type gadget)
    {
        var run = Start(agent, data => (data.AbilityData.Gadget!.HasGadget, data.AbilityData.Gadget.Duration) = (true, 1000));
        Assert.Equal(type, (GadgetType)run._abilityManager.Gadget.ID);
        Assert.IsType(gadget, Objects.Find<IGadget>());
        run._character.CharacterControl!.Invulnerable = true;
        run._abilityManager.Gadget.Activate();
        RunTo(run, run._abilityManager.HasFlyGadget ? Distance : ShortDistance);
    }

    [Fact]
    public void A_car_drives_a_long_way()
    {
        var run = Start(CharacterSkinType.Rennik1, data => data.VehicleGameModeData.Duration = 1000);
        run._abilityManager.Vehicle.Activate();
        RunTo(run, Distance);
        Assert.True(run._character.IsVehicleMode());
    }

    private static GameLogicBase Start(CharacterSkinType type, Action<InGameData> change)
    {
        WaitFor(() => ServiceLocator.Find<GameService>()?.IsInitialized() == true);
        var me = ServiceLocator.Find<UserService>()!.Me;
        var agent = me.Inventory.GetCharaterSkin((uint)type)!;
        foreach (var skill in agent.Abilities)
            (me.Inventory.GetItem(skill.AbilityReference!.ID) as UpgradeableItem)?.SetUpgradeLevel(0);
        me.Settings.SelectedCharacter = agent;
        var mode = new GmEndlessEvent(ServiceLocator.Find<BalanceService>()!.LiveOpsEndless.SortedData[0]);
        var data = GameDataBuilder.GetBuilder().GameMode(mode).Character(0).Build(null);
        change(data);
        var run = new GameLogicBase(data, new TalvoIngameConfig());
        run.Init();
        WaitFor(run.InitGui());
        WaitFor(run.Start());
        return run;
    }

    private static void RunTo(GameLogicBase run, float distance)
    {
        for (var frame = 0; run._character.Distance < distance; frame++)
        {
            Assert.True(frame < 10000, $"The agent stays at {run._character.Distance} m.");
            Run();
        }
        Run();
        run.Destroy();
    }

    private static void WaitFor(Task task) => WaitFor(() => task.IsCompleted);
}
