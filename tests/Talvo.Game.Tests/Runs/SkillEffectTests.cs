/*
 * Measures what skills and player level bonuses do, by playing the same short situation without
 * and with them. Compare finds the measurement for an effect in Measurements, switches the effect
 * off and on through Equip or SetUserLevel, and records both values. Pass runs at a single lane
 * object, Drive uses the car, and SubmitLevel completes levels without playing them. The results
 * are judged together at the end, so one failure does not hide the others.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Player;
using Talvo.Score;
using Talvo.Server.Players;
using Talvo.Track;
using static Talvo.Definitions.AbilityKind;

namespace Talvo.Game.Tests.Runs;

/// <summary>Measures a situation without and with each gadget, vehicle, talent and player level bonus of the balance.</summary>
public sealed class SkillEffectTests : GameTest
{
    /// <summary>
    /// The value with the skill must be more than 8 percent higher: 100 needs more than 108. If the
    /// value without it is 0, anything above 0 is enough.
    /// </summary>
    private const float MinImprovement = 1.08f;

    public SkillEffectTests() => WaitUntilIdle();

    private static BalanceService Balance => ServiceLocator.Get<BalanceService>();

    /// <summary>By the id of a gadget, vehicle or ability: a measurement that it raises.</summary>
    private Dictionary<uint, Func<float>> Measurements =>
        new()
        {
            [(uint)GadgetType.Vacuum_01] = () => Pass("LO_Coin", Count(ObjectiveKeys.CollectSoftCurrency), KeyCode.Space, Lane.Left1),
            [(uint)GadgetType.FlameThrowerUmbrella_01] = () => Pass("LO_CargoStack", Count(ObjectiveKeys.DestroyObstacles), KeyCode.Space),
            [(uint)GadgetType.FreezeGun_01] = () => Pass("LO_CargoStack", Count(ObjectiveKeys.DestroyObstacles), KeyCode.Space),
            [(uint)GadgetType.Jetpack_01] = () => Pass("LO_StonePillar", Count(ObjectiveKeys.Distance), KeyCode.Space),
            [(uint)GadgetType.Glide_01] = () => Pass("LO_StonePillar", Count(ObjectiveKeys.Distance), KeyCode.Space),
            [(uint)VehicleType.Car_01] = Drive,
            [(uint)VehicleType.Car_02] = Drive,
            [(uint)VehicleType.Car_03] = Drive,
            [(uint)General_AddVehicleDistanceScoreMultiplierPercent] = Drive,
            [(uint)General_AddSlideKickScore] = () => Pass("LO_Guard", Count(ObjectiveKeys.ActionScore), KeyCode.Down),
            [(uint)General_AddJumpScore] = () => Pass("LO_JumpBarrier", Count(ObjectiveKeys.ActionScore), KeyCode.Up),
            [(uint)General_AddActionScoreMultiplierPercent] = () => Pass("LO_SlideGate", Count(ObjectiveKeys.ActionScore), KeyCode.Down),
            [(uint)General_AddSpringBoardScoreMultiplierPercent] = () => Pass("LO_Springboard", Count(ObjectiveKeys.ActionScore)),
            [(uint)General_AddBriefcasePickupScoreMultiplierPercent] = () => Pass("LO_Suitcase", Count(ObjectiveKeys.ActionScore)),
            [(uint)General_AddSoftCurrencyMultiplierPercent] = () => Pass("LO_Coin", Count(ObjectiveKeys.CollectSoftCurrency)),
            [(uint)General_AddDistanceMultiplierPercent] = () => Pass("LO_Coin", Count(ObjectiveKeys.Distance)),
            [(uint)General_AddEndlessScoreMultiplierPercent] = () => Pass("LO_Coin", Score),
            [(uint)General_AddPigeonPickupScoreMultiplierPercent] = () => Pass("LO_PigeonMurtle", Count(ObjectiveKeys.ActionScore)),
            [(uint)General_AddPigeonDurationBonus] = () => Pass("LO_PigeonMurtle", Count(ObjectiveKeys.PigeonTimeMurtle)),
            [(uint)Pigeon_StartWithPigeonDuration] = () => Pass("LO_StonePillar", run => Survives(run) ? 1 : 0),
            [(uint)General_AddFreeReviveChance] = CountUndoneDeaths,
            [(uint)General_AddXPMultiplierPercent] = () => SubmitLevel(times: 1, _ => Balance.GetXPId),
            [(uint)General_AddBonusMaterialDropChance] = () => SubmitLevel(times: 250, level => level.DropChanceReference),
        };

    [Fact]
    public void Every_gadget_vehicle_talent_and_level_bonus_has_its_effect()
    {
        List<(string Source, float Without, float With)> results = [];
        foreach (var skill in Balance.CharacterSkinAbilities.Rows.Values)
        {
            // A passive ability is measured by the ability it upgrades. A gadget or vehicle has no
            // such entry and is looked up by its own id.
            var effect = Balance.PassiveAbilities[skill.AbilityReference]?.UpgradeAbility ?? skill.AbilityReference;
            Compare(Balance.GetBalanceData(skill.AbilityReference)!, effect, isOwned => Equip(skill.Reference, isOwned ? skill : null));
        }
        var car = Balance.CharacterSkinAbilities.Rows.Values.First(skill => Balance.VehicleSkins[skill.AbilityReference] is not null);
        // The level bonuses are measured with this agent and its car, since a bonus on the
        // distance driven would show nothing without one.
        Equip(car.Reference, car);
        // Several levels can raise the same ability, so only the last one of each ability is
        // compared with level 1.
        foreach (var level in Balance.XPSystem.SortedData.GroupBy(level => level.Ability).Select(levels => levels.Last()))
            Compare(level, level.Ability, isOwned => GameState.Me.SetUserLevel(isOwned ? level.Level : 1));

        Assert.All(results, result => Assert.True(result.With > result.Without * MinImprovement));

        void Compare(BalanceData source, uint effect, Action<bool> setOwned)
        {
            var name = $"{source.ID:X8} {source.Desc}";
            // A new effect in the balance fails here until a measurement for it is added.
            Assert.True(Measurements.TryGetValue(effect, out var measure), $"There is no measurement for {name}.");
            // The order matters: the state without the skill is measured first, and the skill
            // stays owned afterwards.
            setOwned(false);
            var without = measure();
            setOwned(true);
            results.Add((name, without, measure()));
        }
    }

    [Fact]
    public void A_crash_slows_the_car_for_seconds_and_shakes_the_camera()
    {
        var run = StartFreeRun(seed: 1, data => data.GiveCar(), FreeRuns.Endless(GameEnvironmentType.Washington));
        run._abilityManager.Vehicle.Activate();
        WaitFor(run._character.IsVehicleMode);
        // Clears the road, so that the van placed below is what the car hits.
        run.ClearLanes();
        var car = (CarControl)run._gameplaySessionManager.CurrentControle!;
        var (speedBefore, hasCrashed) = (0f, false);
        // The speed is taken inside the event, as it falls right after the crash and could no
        // longer be read later.
        EventLocator.Find<CharacterEvents>().CarCrash.AddListener(_ => (speedBefore, hasCrashed) = (car.Speed, true));

        run.Place("LO_DeliveryVan", ahead: 30, speed: -7);
        WaitFor(() => hasCrashed);
        Run(8);
        // The shake is checked 8 frames after the crash, while it is still strong.
        Assert.InRange(run._cameraManager.CameraEventNode.AmplitudeGain, 3, 10);
        Run(50);
        // After 58 frames the car must still be slower than before, but not nearly stopped. A
        // speed of 20 may have become 12 to 17.
        Assert.InRange(car.Speed / speedBefore, 0.6f, 0.85f);
        EndFreeRun(run);
    }

    /// <summary>
    /// Returns a function, so the statistic is read only when the run has been played.
    /// </summary>
    private static Func<GameLogicBase, float> Count(ObjectiveKeys key) => run => run.ScoreController.Stats[new(key)]!.GetFullValue();

    private static float Score(GameLogicBase run) =>
        ScoreController.GetScore(run.ScoreController.Stats, run.ScoreController.ScoreMultiplierPercent);

    /// <summary>Selects an agent with no skill but the given one, at its highest level, in the client and on the server.</summary>
    private void Equip(uint agentId, CharacterSkinAbilityData? only)
    {
        var me = GameState.Me;
        var agent = me.Settings.SelectedCharacter = me.Inventory.GetCharaterSkin(agentId)!;
        OwnedAgent owned = new();
        foreach (var skill in agent.Abilities)
        {
            // The chosen skill gets the index of its last upgrade, so 5 upgrades give 4. The
            // others get -1, which stands for not owned. With null as the choice no skill is left.
            var level = skill.BalanceReference == only ? skill.AbilityUpgrades.Count - 1 : -1;
            ((UpgradeableItem)me.Inventory.GetItem(skill.AbilityReference!.ID)!).SetUpgradeLevel(level);
            // Only owned skills are written to the server's record. A skill that is missing there
            // counts as not owned.
            if (level >= 0)
                owned.Skills[skill.BalanceReference.ID] = level;
        }
        using PlayerStore store = new(System.IO.Path.Combine(Driver.DataFolder, "players.db"), mustExist: true, TimeProvider.System);
        var player = store.Find(me.ID)!;
        // Replaces the whole entry of the agent, so skills saved by an earlier call do not remain.
        player.Agents[agentId] = owned;
        store.Save(player);
    }

    /// <summary>Runs at a lane object. The gadget key is pressed at once, other keys just before the object.</summary>
    private float Pass(string laneObject, Func<GameLogicBase, float> measure, KeyCode? key = null, Lane lane = Lane.Middle, int seed = 1)
    {
        var run = StartFreeRun(seed, mode: FreeRuns.Endless(GameEnvironmentType.Venice));
        // Clearing comes before placing, or the test object would be removed as well.
        run.ClearLanes();
        run.Place(laneObject, ahead: 20, lane);
        if (key == KeyCode.Space)
            Press(KeyCode.Space);
        // The object lies 20 m ahead, so a jump or slide begins about 4 m before it.
        WaitFor(() => run._character.Distance > 16);
        if (key is KeyCode.Up or KeyCode.Down)
            Press(key.Value);
        Run(100);
        // The statistics belong to the run, so they are read before it is ended.
        var value = measure(run);
        EndFreeRun(run);
        return value;
    }

    /// <summary>
    /// A revive by chance may fail to happen in a single run, so six seeds are played and the
    /// survivals added up. The result lies between 0 and 6.
    /// </summary>
    private float CountUndoneDeaths() =>
        Enumerable.Range(1, 6).Sum(seed => Pass("LO_StonePillar", run => Survives(run) ? 1 : 0, seed: seed));

    private static bool Survives(GameLogicBase run)
    {
        // Gives a revive further time after the 100 frames of Pass before the runner is judged.
        Run(60);
        return !run._character.IsCharacterDead();
    }

    private float Drive()
    {
        var run = StartFreeRun(seed: 1, mode: FreeRuns.Endless(GameEnvironmentType.Washington));
        // Without a car the vehicle mode is not enabled, and the run is measured on foot, with no
        // distance driven.
        if (run._gameData.VehicleGameModeData.IsVehicleModeEnabled)
            run._abilityManager.Vehicle.Activate();
        Run(60);
        var distance = Count(ObjectiveKeys.VehicleDistance)(run);
        EndFreeRun(run);
        return distance;
    }

    /// <summary>Submits a won level and returns how much of an item the server has granted.</summary>
    private static float SubmitLevel(int times, Func<LevelData, uint> itemOf)
    {
        var mode = ServiceLocator.Get<GameModeService>().GetFirstCampaign();
        var item = itemOf(mode.LevelData!);
        ObjectiveStats stats = new();
        // Fills in all plain statistics, and below the level's own objectives, whose keys can hold
        // more than the plain key. This way no goal of the level is missed.
        foreach (var key in Enum.GetValues<ObjectiveKeys>())
            stats[new(key)] = new() { Value = 1000 };
        foreach (var objective in mode.LevelData!.Objectives)
            stats[objective] = new() { Value = 1000 };
        var before = GameState.Me.Inventory.GetItemAmount(item);
        // A drop by chance needs many submissions to show a difference, which is why its
        // measurement asks for 250, while experience needs only one.
        for (var i = 0; i < times; i++)
            Assert.True(Finish(ServiceLocator.Get<EpisodeService>().CompleteLevel(mode, stats, score: 1000)).Success);
        // The difference leaves out what the player owned before, so earlier measurements do not
        // matter.
        return GameState.Me.Inventory.GetItemAmount(item) - before;
    }
}
