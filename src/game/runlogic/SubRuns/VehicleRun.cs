/*
 * Runs the tachometer of a ride and turns its level into car speed and an end bonus. Start notes
 * the run's vehicle totals, so that the ride's own score and distance are differences from them.
 * Update advances the tachometer, sets the car's speed and announces the bonus so far; a crash
 * lowers the level through UpdateRunPerformance. End applies the collected score boosters and the
 * distance bonus and has both displayed. The object is reused for later rides, so Start must set
 * the ride's values anew.
 */
using Talvo.Character;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Objectives;
using Talvo.Powerups;
using Talvo.Score;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <summary>A ride. Its tachometer rises while the car avoids collisions, which raises the speed and the final bonus.</summary>
public partial class VehicleRun : InGameRun, IVehicleRun
{
    /// <summary>Seconds from an empty to a full tachometer.</summary>
    private const float timeToReachMaxSped = 15;
    private const float _tachometerStartingPercentage = 50;
    /// <summary>
    /// Added to the level from 0 to 1, so the car's speed multiplier runs from 0.35 to 1.35.
    /// </summary>
    private const float SlowestCar = 0.35f;

    private float _vehicleStartScore;
    private float _vehicleStartDistance;

    /// <summary>From 0 to <see cref="timeToReachMaxSped"/>.</summary>
    private float _speedPoints;
    private float _performanceScoreBonusMiltiplier;
    private float _performanceScorePenaltyPercentage;
    private CarControl? _carControl;

    /// <summary>
    /// The filter is registered once for the object's lifetime, not once per ride.
    /// </summary>
    public VehicleRun(GameplaySessionManager gameplaySessionManager)
        : base(gameplaySessionManager) => gameplaySessionManager.LoGenerator.AddLaneObjectFilter(new VehicleModeLOFilter(this));

    private ScoreController Score => _gameplaySessionManager.ScoreController;
    private BoostersManager Boosters => _gameplaySessionManager.BoostersManager;

    public override void Start()
    {
        base.Start();
        // Null for a vehicle control of another type; Update then leaves out the speed change.
        _carControl = _gameplaySessionManager.CurrentControle as CarControl;
        _guiEvents.CarModeGUIVisibilityChanged.Raise(true);
        _vehicleStartScore = Score.GetVehicleScore();
        _vehicleStartDistance = Score.GetVehicleDistance();
        _performanceScoreBonusMiltiplier = ValueOf(General.VehiclePerformanceScoreBonusMiltiplier);
        _performanceScorePenaltyPercentage = ValueOf(General.VehicleHitPerformancePenaltyPercentage);
        // Set on the first ride only. Later rides keep the doubled value, since it is compared
        // with the vehicle distance of the whole run.
        if (_suitcaseSpawntDistanceInterval == 0)
            _suitcaseSpawntDistanceInterval = ValueOf(General.DropchanceCarModeSuitcasePeriod);
        // Half of 15 gives 7.5 points, so a ride without crashes fills the tachometer in 7.5
        // seconds.
        _speedPoints = _tachometerStartingPercentage * timeToReachMaxSped / 100;
    }

    public override void Update(float time)
    {
        DistanceSoFar = GetVehicleDistanceInThisRun();
        var boosters = Boosters.CalculateScoreBoosterTempValue(GetVehicleScoreInThisRun() * RunPerformance);
        RunPerformance = CalculatePerformanceScore();
        _carControl?.SetSpeepMultiplier(RunPerformance + SlowestCar);
        _characterEvents.VehicleModeUpdate.Raise(
            RunPerformance,
            boosters + RunPerformance * DistanceSoFar * _performanceScoreBonusMiltiplier
        );
    }

    public override void End()
    {
        _guiEvents.CarModeGUIVisibilityChanged.Raise(false);
        var score = Boosters.ApplyCollectedScoreBoosters(GetVehicleScoreInThisRun() * RunPerformance);
        _gameplaySessionManager.DisplayBonusGained(score, ApplyRunPerformanceBonus());
    }

    /// <summary>
    /// The penalty is a share of the full scale, not of the current level: at 20 percent, 7.5
    /// points drop by 3 to 4.5. The type of object hit makes no difference.
    /// </summary>
    public override void UpdateRunPerformance(LaneObjectType laneObjectType) =>
        _speedPoints = MathF.Max(0, _speedPoints - _performanceScorePenaltyPercentage * timeToReachMaxSped / 100);

    /// <summary>Advances the tachometer and returns its level from 0 to 1.</summary>
    public float CalculatePerformanceScore()
    {
        // Uses time without the speed-up, so filling takes equally long at any game speed. Each
        // call adds a frame's time, so a second call in one frame would fill it too fast.
        _speedPoints = MathF.Min(timeToReachMaxSped, _speedPoints + GameSpeedManager.RealDeltatime);
        return _speedPoints / timeToReachMaxSped;
    }

    public float GetVehicleDistanceInThisRun() => Score.GetVehicleDistance() - _vehicleStartDistance;

    public float GetVehicleScoreInThisRun() => Score.GetVehicleScore() - _vehicleStartScore;

    /// <summary>Applies the tachometer bonus to the ride's distance and returns it.</summary>
    public float ApplyRunPerformanceBonus()
    {
        // Takes the distance and level from the last Update. At 200 metres, level 0.5 and a
        // setting of 2, the booster gets 200 and 1.
        var booster = new RunPerformanceBooster(DistanceSoFar, RunPerformance * _performanceScoreBonusMiltiplier);
        Boosters.ApplyBooster(booster, ObjectiveKeys.VehicleDistance, additive: true);
        return booster.BoostValue;
    }

    public float ActionScoreFromDistanceScore(float distanceScore) => ValueOf(General.VehicleDistance) * distanceScore;

    private float ValueOf(General setting) => _balanceService.General[setting].Value;
}
