using Korvat.Json;
using Korvat.Utils;
using Stage;

namespace Talvo.GameMode;

/// <summary>Decides where suitcases lie: about one in each stretch of a run, mostly in its second half.</summary>
public class ItemDrop
{
    /// <summary>The share at both ends of a stretch that stays empty.</summary>
    private const float TRESHOLD = 0.05f;

    /// <summary>Effects and sounds do not disturb it.</summary>
    private readonly Random _random = new(SharedRandom.Range(0, int.MaxValue));
    private readonly List<int> _pickedUpIndexes = [];
    private int _dropIndex;
    private float _lastDropDistance;

    /// <summary>The length of a stretch.</summary>
    public float DistanceInterval { get; set; }

    public bool IsPickedUp => _pickedUpIndexes.Count > 0;
    public int CollectedItems => _pickedUpIndexes.Count;

    /// <summary>The stretches, from 1 on, whose suitcase the runner has.</summary>
    public JArray GetPickedUpIndexes() => new(_pickedUpIndexes.Select(index => (JValue)index));

    public bool CanSpawnAtDistance(float distance)
    {
        if (_dropIndex != 0 && IntervalOf(_lastDropDistance) >= IntervalOf(distance))
            return false;
        var part = distance % DistanceInterval / DistanceInterval;
        var chance = part is < TRESHOLD or > 1 - TRESHOLD ? 0 : (1 - MathF.Cos(MathF.PI * part)) / 2;
        return RandomUtils.NextFloat(_random) <= chance;
    }

    public void Spawn(float distance) => _lastDropDistance = MathF.Max(_lastDropDistance, distance);

    public void NextPowerup() => _dropIndex++;

    public void PickUp(float distance) => _pickedUpIndexes.Add(IntervalOf(distance) + 1);

    private int IntervalOf(float distance) => (int)DistanceInterval == 0 ? 0 : (int)distance / (int)DistanceInterval;
}
