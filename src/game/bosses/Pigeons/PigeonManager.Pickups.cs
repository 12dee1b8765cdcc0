using Talvo.Data;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Bosses;

/// <content>Turns placeholders on the track into pigeon pickups.</content>
public partial class PigeonManager
{
    /// <summary>Seconds before the first pickup is placed, and between two pickups.</summary>
    private const float _cooldown = 40;

    /// <summary>Metres beyond a destroyer pigeon's expected reach in which obstacles are made breakable too.</summary>
    private const float DestroyerMargin = 50;

    private readonly List<DistanceLoFilter> _destroyerPigeonLOfilters = [];
    private SupportPigeon[] _spawnablePigeons = [];
    private Random _random = null!;
    private float _elapsedCooldown;

    public void ResetCD() => _elapsedCooldown = 0;

    public LaneObjectSpawner? GetNextPigeon(LaneObjectSpawner spawner, float distance)
    {
        if (_elapsedCooldown <= _cooldown || _spawnablePigeons.Length == 0)
            return null;
        var pigeon = _spawnablePigeons[_random.Next(_spawnablePigeons.Length)];
        ResetCD();
        if (pigeon.IsDestroyer)
        {
            var reach = pigeon.Distance + _characterManager.Speed * _gameSpeedManager.GetNextSpeedModifier() * pigeon.Duration;
            foreach (var filter in _destroyerPigeonLOfilters)
                filter.Distance = distance + reach + DestroyerMargin;
        }
        return spawner with { Name = pigeon.LaneObjectName! };
    }

    /// <summary>All pigeons that have a pickup are equally likely.</summary>
    private void InitPigeonSpawnChance() =>
        _spawnablePigeons = [.. _pigeonProvider.GetAll().Where(pigeon => pigeon is { CanBePickup: true, LaneObjectName: not null })];

    /// <summary>Creates the lane object filters, which replace nothing until a destroyer pigeon sets their distance.</summary>
    private void CreateDistanceLoFilters()
    {
        foreach (var rule in _gameData.LaneObjectChangerData.Where(rule => rule.Condition == LaneObjectChangeCondition.Unkillable))
        {
            DistanceLoFilter filter = new(rule.LaneObjectToChange, rule.LaneObjectFromChange, distance: 0, DistanceFilterType.LessThen);
            _destroyerPigeonLOfilters.Add(filter);
            _loGenerator.AddLaneObjectFilter(filter);
        }
    }
}
