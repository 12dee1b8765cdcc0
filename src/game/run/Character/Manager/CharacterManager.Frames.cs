using Stage;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Every frame: the active control moves the runner, the track goes with him, and his way is counted.</summary>
public partial class CharacterManager
{
    private bool _canUpdateControllers = true;
    private float _groundHeightCamera;

    /// <summary>How far he has come in the run.</summary>
    public float Distance { get; set; }

    /// <summary>A boss fight is to begin.</summary>
    public Action? BossFightActivate { get; set; }

    /// <summary>Gets the road that the runner has come to.</summary>
    public Action<Road>? OnRoadEnded { get; set; }

    /// <summary>Lets him stand where he is, for instance while the track is laid anew.</summary>
    public void CanUpdateControllers(bool canUpdate) => _canUpdateControllers = canUpdate;

    public void OnUpdate(float deltaTime)
    {
        if (!_canUpdateControllers || _activeControl is null)
            return;
        var road = _pathTransform.Road;
        var distance = 0f;
        _activeControl.Update(deltaTime, ref _groundHeightCamera, ref distance);
        Distance += distance;
        if (_pathTransform.Road is { } newRoad && newRoad != road)
            EnterRoad(newRoad);

        (IsVehicleMode() ? _characterEvents.VehicleDistanceTaken : _characterEvents.DistanceTaken).Raise(distance);
        _characterEvents.RaiseDistanceTaken(_pathTransform.Lane, Speed * deltaTime);
        UpdateTimers(deltaTime);
    }

    private void EnterRoad(Road road)
    {
        _abilityManager.ToggleGadgetDisable(false);
        foreach (var control in _controllers)
            control.OnRoadEnd(road);
        if (road.CanStartBossFight && _bossManager.CanSpawnBoss())
        {
            BossFightActivate?.Invoke();
            return;
        }
        _world.RefreshRoads(road, Distance - _pathTransform.GetDistanceOnRoad());
        OnRoadEnded?.Invoke(road);
    }
}
