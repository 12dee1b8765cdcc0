/*
 * Connects the game's events to the run's statistics and score. Init creates the two controllers
 * and subscribes the handlers; these call OnEvent, which repeats the event for the active items
 * and passes every variant to IngameObjectiveController and then to ScoreController. The variants
 * travel in one shared Objective that is overwritten each time. Init needs _gameData to be
 * injected first, and Destroy must follow at the end of the run to remove the listeners.
 */
using Korvat.Core;
using Korvat.Core.Modular;
using Korvat.Utils;
using Talvo.Abilities.Ingame;
using Talvo.Balance;
using Talvo.Bosses;
using Talvo.Character;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Score;

namespace Talvo.Objectives;

/// <summary>
/// Turns run events into objective counts. Each event is counted once per active item, so that a level can require jumps with a certain
/// gadget, and again qualified by environment and boss.
/// </summary>
public partial class ObjectiveManager : IModule
{
    [Inject]
    internal InGameData _gameData = null!;

    /// <summary>The ids of the active items; 0 means unconditional. A duplicate id counts twice.</summary>
    private readonly List<uint> _actualEventIds = [0];
    /// <summary>
    /// One action per listener that removes it again; Destroy runs them.
    /// </summary>
    private readonly List<Action> _subscriptions = [];
    /// <summary>
    /// Reused for each variant, so a receiver must copy what it wants to keep and not hold on to
    /// the instance.
    /// </summary>
    private readonly Objective objective = new();
    private readonly ObjectiveEvents _o_Events = EventLocator.Find<ObjectiveEvents>();
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private bool _isGodMode;

    public IngameObjectiveController IngameObjectiveController { get; private set; } = null!;
    public ScoreController ScoreController { get; private set; } = null!;
    public ObjectiveEvents Events => _o_Events;

    private IngameAbilityData Abilities => _gameData.AbilityData;

    /// <summary>
    /// Call it once per instance: a second call would add the skin's id and the listeners again,
    /// and events would count double.
    /// </summary>
    public void Init()
    {
        _actualEventIds.Add(_gameData.CharacterSkin.ID);
        // Both controllers must exist before the listeners are added, because the handlers use
        // them as soon as an event arrives.
        IngameObjectiveController = new(_gameData.GameMode);
        ScoreController = new(Abilities.ScoreMultiplier);
        ListenToCharacter(EventLocator.Find<CharacterEvents>());
        ListenToAbilities(EventLocator.Find<AbilityEvents>());
        ListenToBosses(EventLocator.Find<BossEvents>());
        ListenToPigeons(EventLocator.Find<PigeonEvents>());
        ListenToRun();
    }

    public void Destroy()
    {
        foreach (var unsubscribe in _subscriptions)
            unsubscribe();
        // Clearing the list makes a second Destroy harmless.
        _subscriptions.Clear();
    }

    /// <summary>Nothing is counted in god mode.</summary>
    public void SetGodMode(bool isGodMode) => _isGodMode = isGodMode;

    /// <inheritdoc cref="ObjectiveController.OnEvent"/>
    public void OnEvent(ObjectiveKeys key, float value, float extraValue = 0, bool additive = true, bool show = true)
    {
        // Adding zero changes nothing and is dropped, but setting a value to zero is a real change
        // and goes through.
        if (_isGodMode || (additive && IsZero(value) && IsZero(extraValue)))
            return;
        var level = _gameData.LevelData;
        // An index loop, because a foreach would throw if a handler triggered from here added or
        // removed an active id.
        for (var i = 0; i < _actualEventIds.Count; i++)
        {
            OnEventInner(key, _actualEventIds[i], 0, 0, value, extraValue, additive, show);
            // Objectives match only when key, item, environment and boss are all equal, so the
            // plain variant does not satisfy a qualified target. With active ids 0, 7 and 21,
            // environment 3 and boss 5, a jump is sent six times: each id once with 0 and 0, and
            // once with 3 and 5.
            OnEventInner(key, _actualEventIds[i], (uint)level.Environment, level.BossReference, value, extraValue, additive, show);
        }
    }

    private void OnEventInner(
        ObjectiveKeys key,
        uint powerupReference,
        uint environmentReference,
        uint bossReference,
        float value,
        float extraValue,
        bool additive,
        bool show
    )
    {
        // The conditions and amounts are all written again, as the instance still holds those of
        // the previous variant.
        objective.SetKey(key);
        objective.PowerupReference = powerupReference;
        objective.EnvironmentReference = environmentReference;
        objective.BossReference = bossReference;
        objective.Value = value;
        objective.ExtraValue = extraValue;
        IngameObjectiveController.OnEvent(objective, additive, show);
        ScoreController.OnEvent(objective, additive, show);
    }

    /// <summary>Awards the points for an action.</summary>
    /// <param name="percent">The agent's bonus in percent.</param>
    /// <param name="bonus">The agent's flat bonus, to which the percentage also applies.</param>
    private void AddPoints(General points, float percent, float bonus = 0, bool show = true) => AddPoints(points, 1, percent, bonus, show);

    /// <inheritdoc cref="AddPoints(General, float, float, bool)"/>
    /// <param name="amount">Multiplies the points.</param>
    private void AddPoints(General points, float amount, float percent, float bonus, bool show)
    {
        var value = PointsFor(points) * amount;
        // The base points stay in the value, and the agent's share goes into the extra value. For
        // 10 points, 20 percent and a flat bonus of 5 the extra is (10 + 5) * 20 / 100 + 5 = 8, in
        // total 18, which is 15 raised by a fifth. The amount multiplies the points but not the
        // flat bonus.
        OnEvent(ObjectiveKeys.ActionScore, value, (value + bonus) * percent / 100 + bonus, show: show);
    }

    private float PointsFor(General action) => _balanceService.General[action].Value;

    private void Listen(Dispatch dispatch, Action action)
    {
        dispatch.AddListener(action);
        // Captures the same delegate that was added, which is what lets a lambda be removed later;
        // writing the lambda out again would create a different delegate. The overloads below
        // differ only in the number of event arguments.
        _subscriptions.Add(() => dispatch.RemoveListener(action));
    }

    private void Listen<T>(Dispatch<T> dispatch, Action<T> action)
    {
        dispatch.AddListener(action);
        _subscriptions.Add(() => dispatch.RemoveListener(action));
    }

    private void Listen<T, U>(Dispatch<T, U> dispatch, Action<T, U> action)
    {
        dispatch.AddListener(action);
        _subscriptions.Add(() => dispatch.RemoveListener(action));
    }

    private void Listen<T, U, V>(Dispatch<T, U, V> dispatch, Action<T, U, V> action)
    {
        dispatch.AddListener(action);
        _subscriptions.Add(() => dispatch.RemoveListener(action));
    }

    /// <summary>
    /// Compares with a tolerance, so tiny amounts left by float arithmetic also count as zero.
    /// </summary>
    private static bool IsZero(float value) => MathUtils.Approximately(value, 0, MathUtils.Epsilon);
}
