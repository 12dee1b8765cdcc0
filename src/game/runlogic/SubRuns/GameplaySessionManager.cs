/*
 * Keeps one object for each kind of movement and switches between them as the runner's control
 * changes. Init creates the three parts and makes the one on foot current; SetCurrentInGameRun
 * then ends the current part and starts the next. The parts get this manager passed in and reach
 * the score, the boosters and the current control through it. Car crashes arrive as an event and
 * go to whichever part is current.
 */
using Korvat.Core.Modular;
using Talvo.Character;
using Talvo.Data;
using Talvo.Events;
using Talvo.Objectives;
using Talvo.Powerups;
using Talvo.Score;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <inheritdoc cref="IGameplaySessionManager"/>
public class GameplaySessionManager : IGameplaySessionManager, IModule
{
    [Inject]
    internal TalvoLaneObjectGenerator _loGenerator = null!;

    [Inject]
    internal ObjectiveManager _objectiveManager = null!;

    private readonly List<InGameRun> _inGameRuns = [];
    private ScoreEvents _scoreEvents = null!;
    private CharacterEvents _characterEvents = null!;

    public IReadOnlyList<InGameRun> InGameRuns => _inGameRuns;
    public InGameRun CurrentInGameRun { get; private set; } = null!;

    /// <summary>The control that currently moves the runner; null until the run starts.</summary>
    public IControl? CurrentControle { get; private set; }
    public BoostersManager BoostersManager { get; private set; } = null!;
    public TalvoLaneObjectGenerator LoGenerator => _loGenerator;
    public ScoreController ScoreController => _objectiveManager.ScoreController;

    IBoostersManager IGameplaySessionManager.BoostersManager => BoostersManager;

    public void Init()
    {
        _scoreEvents = EventLocator.Find<ScoreEvents>();
        _characterEvents = EventLocator.Find<CharacterEvents>();
        BoostersManager = new();
        // The constructor of VehicleRun already uses LoGenerator, so injection must be done by
        // now.
        _inGameRuns.AddRange([new VehicleRun(this), new RunningRun(this), new FlyRun(this)]);
        // Set without calling Start, so that the first SetCurrentInGameRun has a part to end.
        CurrentInGameRun = Find<RunningRun>();
        _characterEvents.CarCrash.AddListener(UpdateRunPerformance);
    }

    public void SetCurrentInGameRun(IControl control)
    {
        CurrentInGameRun.End();
        // Must come before Start below, because VehicleRun.Start reads its car from this property.
        CurrentControle = control;
        CurrentInGameRun = control switch
        {
            VehicleControl => Find<VehicleRun>(),
            FlyControl => Find<FlyRun>(),
            _ => Find<RunningRun>(),
        };
        CurrentInGameRun.Start();
    }

    public void UpdateRunPerformance(LaneObjectType laneObjectType) => CurrentInGameRun.UpdateRunPerformance(laneObjectType);

    public void DisplayBonusGained(float scoreBonusGained, float distanceBonusGained) =>
        _scoreEvents.BonusGained.Raise(scoreBonusGained, distanceBonusGained);

    public void Destroy()
    {
        // Without this, a later crash would still reach this manager through the event.
        _characterEvents.CarCrash.RemoveListener(UpdateRunPerformance);
        _inGameRuns.Clear();
    }

    /// <summary>
    /// Throws if the list is empty, so parts cannot be switched before Init or after Destroy.
    /// </summary>
    private T Find<T>()
        where T : InGameRun => _inGameRuns.OfType<T>().First();
}
