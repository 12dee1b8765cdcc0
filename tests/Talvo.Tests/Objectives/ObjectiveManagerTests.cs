/*
 * Tests how events raised during a run turn into counters, action points and objective progress.
 * The constructor hands the manager a run with known bonuses and a jump objective tied to a gadget
 * and to Venice, then calls Init. Tests raise events on the shared groups and read the totals from
 * ScoreController, which keeps a base value and a bonus apart. Progress towards the level's
 * objectives is kept separately in IngameObjectiveController.
 */
using Talvo.Abilities.Ingame;
using Talvo.Bosses;
using Talvo.Character;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Objectives;
using Talvo.Tests.Player;

namespace Talvo.Tests.Objectives;

/// <summary>Uses a run in Venice with an agent that has a 10 percent bonus on most scores.</summary>
public class ObjectiveManagerTests : PlayerTest
{
    /// <summary>
    /// Links the objective in the grid to the ability that is activated in the gadget test; the two
    /// ids have to match.
    /// </summary>
    private const uint Gadget = 77;

    /// <summary>
    /// Field initialisers run before the base constructor, so these groups must still be the
    /// current ones when the manager starts to listen.
    /// </summary>
    private readonly CharacterEvents _runner = EventLocator.Find<CharacterEvents>();
    private readonly AbilityEvents _abilities = EventLocator.Find<AbilityEvents>();
    private readonly ObjectiveManager _manager;

    public ObjectiveManagerTests()
        : base(
            """
            {"General": {"kind": 27, "prototypes": [
                {"id": 27.9.1.1, "value": 2}, {"id": 27.9.1.2, "value": 3}, {"id": 27.9.1.3, "value": 5}, {"id": 27.9.1.5, "value": 40},
                {"id": 27.9.1.6, "value": 50}, {"id": 27.9.1.11, "value": 10}, {"id": 27.9.1.12, "value": 20}, {"id": 27.11.1.3, "value": 25}]}}
            """
        )
    {
        var grid = new Objective?[2, 3];
        for (var star = 0; star < 3; star++)
            grid[0, star] = Objective.CreateObjective(0, star, (uint)ObjectiveKeys.Jump, Gadget, (uint)GameEnvironmentType.Venice, 0, 100);
        var data = new InGameData
        {
            CharacterSkin = Agent,
            GameMode = new(null, LevelDifficulty.Normal) { LevelData = new(0, 0, 0, 0, "", 0, 0, grid, grid, 0, 0, 0, 1, SetType.Common) },
            AbilityData = new()
            {
                CoinMultiplierPercent = 1,
                DistanceMultiplierPercent = 10,
                ActionScoreMultiplierPercent = 10,
                PigeonPickupScoreMultiplierPercent = 20,
                BriefcasePickupScoreMultiplierPercent = 30,
                AddJumpScore = 4,
                VehicleDistanceMultiplierPercent = 50,
            },
        };
        data.LevelData.Environment = GameEnvironmentType.Venice;
        // The run data has to be in place before Init is called.
        _manager = new() { _gameData = data };
        _manager.Init();
    }

    /// <summary>
    /// The numbers are count, bonus count, action points and bonus points. A jump earns 10 points;
    /// the bonus is the added 4 plus 10 percent of 14, so 5.4. A suitcase gets 30 percent of 50, so
    /// 15. A bundle counts 25 coins but earns the 5 points of a single coin. 20 of vehicle distance
    /// gives a score of 60 and no action points. The lambdas find their group when they run, since
    /// static data has no test instance to use.
    /// </summary>
    public static TheoryData<Action, ObjectiveKeys, float, float, float, float> Actions =>
        new()
        {
            { () => Hub<CharacterEvents>().CoinPickup.Raise(), ObjectiveKeys.CollectSoftCurrency, 1, 1, 5, 0.5f },
            { () => Hub<CharacterEvents>().CoinBundlePickup.Raise(), ObjectiveKeys.CollectSoftCurrency, 25, 1, 5, 0.5f },
            { () => Hub<CharacterEvents>().JumpOverObstacle.Raise(), ObjectiveKeys.Jump, 1, 0, 10, 5.4f },
            { () => Hub<CharacterEvents>().DistanceTaken.Raise(20), ObjectiveKeys.Distance, 20, 2, 40, 4 },
            { () => Hub<CharacterEvents>().SuitcasePickup.Raise(), ObjectiveKeys.PickupBriefcases, 1, 0, 50, 15 },
            { () => Hub<CharacterEvents>().VehicleDistanceTaken.Raise(20), ObjectiveKeys.VehicleDistance, 20, 10, 0, 0 },
            { () => Hub<CharacterEvents>().VehicleDistanceTaken.Raise(20), ObjectiveKeys.VehicleScore, 60, 6, 0, 0 },
            { () => Hub<PigeonEvents>().PigeonPicked.Raise(5), ObjectiveKeys.PickupPigeons, 1, 0, 40, 12 },
            {
                () => Hub<PigeonEvents>().PigeonDuration.Raise((uint)PigeonType.PigeonMurtle, 12),
                ObjectiveKeys.PigeonTimeMurtle,
                12,
                0,
                0,
                0
            },
            { () => Hub<ObjectiveEvents>().IngameTime.Raise(0.5f), ObjectiveKeys.IngameTime, 0.5f, 0, 0, 0 },
        };

    [Theory]
    [MemberData(nameof(Actions))]
    public void An_action_is_counted_and_earns_points(
        Action action,
        ObjectiveKeys key,
        float count,
        float extra,
        float points,
        float extraPoints
    )
    {
        action();
        Assert.Equal((count, extra), Counted(key));
        Assert.Equal((points, extraPoints), Counted(ObjectiveKeys.ActionScore));
    }

    /// <summary>
    /// The general counter takes all 4 jumps, while the objective takes the 2 made between
    /// activation and deactivation.
    /// </summary>
    [Fact]
    public void An_objective_can_require_an_active_gadget()
    {
        _runner.JumpOverObstacle.Raise();
        var gadget = new GadgetAbility(new() { ID = Gadget, HasGadget = true });
        _abilities.OnGadgetActivate.Raise(gadget);
        _runner.JumpOverObstacle.Raise();
        _runner.JumpOverObstacle.Raise();
        _abilities.OnGadgetDeActivate.Raise(gadget);
        _runner.JumpOverObstacle.Raise();

        Assert.Equal(4, Counted(ObjectiveKeys.Jump).Value);
        Assert.Equal(2, Assert.Single(_manager.IngameObjectiveController.Stats).Value.Value);
    }

    /// <summary>
    /// A penalty above the base score is dropped as a whole, not cut down: 11 leaves the 10 points
    /// untouched, although the bonus would cover the difference. A penalty of exactly 10 brings the
    /// score to 0.
    /// </summary>
    [Fact]
    public void A_penalty_never_takes_more_than_there_is()
    {
        _runner.JumpOverObstacle.Raise();
        _runner.WrongAction.Raise(11);
        Assert.Equal(10, Counted(ObjectiveKeys.ActionScore).Value);
        _runner.WrongAction.Raise(10);
        Assert.Equal(0, Counted(ObjectiveKeys.ActionScore).Value);
    }

    [Fact]
    public void Nothing_counts_in_god_mode_or_after_the_run()
    {
        _manager.SetGodMode(true);
        _runner.JumpOverObstacle.Raise();
        // God mode is switched off again so that the second jump tests Destroy alone.
        _manager.SetGodMode(false);
        _manager.Destroy();
        _runner.JumpOverObstacle.Raise();
        Assert.Equal(0, Counted(ObjectiveKeys.Jump).Value);
    }

    private static T Hub<T>()
        where T : class, IEventGroup, new() => EventLocator.Find<T>();

    private (float Value, float Extra) Counted(ObjectiveKeys key)
    {
        var values = _manager.ScoreController.Stats[new(key)]!;
        // Percentages in float arithmetic leave small errors, so the bonus is rounded before it is
        // compared with values such as 5.4.
        return (values.Value, MathF.Round(values.ExtraValue, 3));
    }
}
