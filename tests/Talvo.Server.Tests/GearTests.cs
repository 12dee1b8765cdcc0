/*
 * Starts endless runs directly on the game logic, with a gadget or a vehicle that lasts very long,
 * and lets the frames go until the agent has come far enough. Start prepares the player and the
 * data and returns a running game; RunFar moves it on and destroys it. Errors logged on the way
 * fail the test when GameTest is disposed, even if the distance was reached.
 */
using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.Server.Tests;

/// <summary>Agents use what they have on the game's own streets. Nothing that is said to be wrong goes unnoticed.</summary>
public sealed class GearTests : GameTest
{
    private const int Distance = 1000;

    [Theory]
    [InlineData(CharacterSkinType.Rennik1)]
    [InlineData(CharacterSkinType.Dravel1)]
    [InlineData(CharacterSkinType.Yarla1)]
    [InlineData(CharacterSkinType.Rennik2)]
    [InlineData(CharacterSkinType.Yarla2)]
    public void A_gadget_works_for_a_long_way(CharacterSkinType agent)
    {
        var run = Start(agent, data => (data.AbilityData.Gadget!.HasGadget, data.AbilityData.Gadget.Duration) = (true, 1000));
        // The tests do not switch on Autoplay, so a hit must not end the run before the distance
        // is reached.
        run._character.CharacterControl!.Invulnerable = true;
        run._abilityManager.Gadget.Activate();
        RunFar(run);
    }

    [Theory]
    [InlineData(CharacterSkinType.Rennik1)]
    public void A_car_drives_a_long_way(CharacterSkinType agent)
    {
        var run = Start(agent, data => data.VehicleGameModeData.Duration = 1000);
        run._abilityManager.Vehicle.Activate();
        RunFar(run);
        // Covering the distance on foot would satisfy RunFar too, so this checks that the agent is
        // still driving. It is read after the run has been destroyed.
        Assert.True(run._character.IsVehicleMode());
    }

    private static GameLogicBase Start(CharacterSkinType type, Action<InGameData> change)
    {
        WaitFor(() => ServiceLocator.Find<GameService>()?.IsInitialized() == true);
        var me = ServiceLocator.Find<UserService>()!.Me;
        var agent = me.Inventory.GetCharaterSkin((uint)type)!;
        // Abilities that are not upgradeable items in the inventory are skipped; the others go to
        // level 0.
        foreach (var skill in agent.Abilities)
            (me.Inventory.GetItem(skill.AbilityReference!.ID) as UpgradeableItem)?.SetUpgradeLevel(0);
        me.Settings.SelectedCharacter = agent;
        var mode = new GmEndlessEvent(ServiceLocator.Find<BalanceService>()!.LiveOpsEndless.SortedData[0]);
        var data = GameDataBuilder.GetBuilder().GameMode(mode).Character(0).Build(null);
        // The change comes between building the data and creating the run, so that the run starts
        // with it.
        change(data);
        var run = new GameLogicBase(data, new TalvoIngameConfig());
        run.Init();
        run.FreeRevive = true;
        WaitFor(run.InitGui());
        WaitFor(run.Start());
        return run;
    }

    /// <summary>Or until all that the event asks for is done.</summary>
    private static void RunFar(GameLogicBase run)
    {
        var isDone = false;
        run.GameEndedEvent.AddListener(_ => isDone = true);
        // The limit on frames turns an agent that is stuck into a failure that names its position,
        // where the loop would otherwise not end.
        for (var frame = 0; !isDone && run._character.Distance < Distance; frame++)
        {
            Assert.True(frame < 10000, $"The agent stays at {run._character.Distance} m.");
            Run();
        }
        Run();
        run.Destroy();
    }

    /// <summary>
    /// Polls the task, so that frames go on while it is pending; blocking on it would stop them.
    /// </summary>
    private static void WaitFor(Task task) => WaitFor(() => task.IsCompleted);
}
