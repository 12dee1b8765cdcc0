using Talvo.Track;

namespace Talvo.Character;

/// <content>Per-frame update: moves the runner, advances the track and accumulates distance.</content>
public partial class CharacterManager
{
    private bool _canUpdateControllers = true;
    private float _groundHeightCamera;

    /// <inheritdoc/>
    public float Distance { get; set; }

    /// <summary>Invoked when a boss fight should start.</summary>
    public Action? BossFightActivate { get; set; }

    /// <summary>Invoked with the road that the runner has just entered.</summary>
    public Action<Road>? OnRoadEnded { get; set; }

    /// <summary>Unlike <see cref="OnRoadEnded"/>, this is also invoked for a road on which a boss fight starts.</summary>
    public Action<Road>? OnNewRoadEntered { get; set; }

    public void NewRoadEntered(Road road) => OnNewRoadEntered?.Invoke(road);

    /// <summary>Pauses or resumes movement, for example while the track is rebuilt.</summary>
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
        if (distance > 0)
            _characterEvents.RaiseDistanceTaken(_pathTransform.Lane, Speed * deltaTime);
        UpdateTimers(deltaTime);
    }

    private void EnterRoad(Road road)
    {
        _abilityManager.ToggleGadgetDisable(false);
        foreach (var control in _controllers)
            control.OnRoadEnd(road);
        NewRoadEntered(road);
        if (road.CanStartBossFight && _bossManager.CanSpawnBoss())
        {
            BossFightActivate?.Invoke();
            return;
        }
        _world.RefreshRoads(road, Distance - _pathTransform.GetDistanceOnRoad());
        OnRoadEnded?.Invoke(road);
    }
}
