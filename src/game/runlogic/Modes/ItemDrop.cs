using Korvat.Json;
using Korvat.Utils;
using Stage;

namespace Talvo.GameMode;

/// <summary>Decides where suitcases spawn: about one per distance interval, mostly in its second half.</summary>
public class ItemDrop
{
    /// <summary>The fraction at each end of an interval in which nothing spawns.</summary>
    private const float TRESHOLD = 0.05f;

    /// <summary>A separate generator, so that effects and sounds do not affect the sequence.</summary>
    private readonly Random _random = new(SharedRandom.Range(0, int.MaxValue));
    private readonly List<int> _pickedUpIndexes = [];
    private int _dropIndex;
    private float _lastDropDistance;

    /// <summary>In metres.</summary>
    public float DistanceInterval { get; set; }

    public bool IsPickedUp => _pickedUpIndexes.Count > 0;
    public int CollectedItems => _pickedUpIndexes.Count;

    /// <summary>The one-based indexes of the intervals whose suitcase was collected.</summary>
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
