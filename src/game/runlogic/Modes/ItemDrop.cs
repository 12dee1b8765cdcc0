using Stage;

namespace Talvo.GameMode;

/// <summary>Decides where suitcases lie: about one in each stretch of a run, mostly in its middle.</summary>
public class ItemDrop
{
    private readonly List<int> _pickedUpIndexes = [];
    private int _dropIndex;
    private float _lastDropDistance;

    /// <summary>The length of a stretch.</summary>
    public float DistanceInterval { get; set; }

    /// <summary>The stretches, from 1 on, whose suitcase the runner has.</summary>
    public IReadOnlyList<int> PickedUpIndexes => _pickedUpIndexes;

    public bool CanSpawnAtDistance(float distance)
    {
        if (_dropIndex != 0 && IntervalOf(_lastDropDistance) >= IntervalOf(distance))
            return false;
        var part = distance % DistanceInterval / DistanceInterval;
        var chance = part is < 0.05f or > 0.95f ? 0 : (1 - MathF.Cos(MathF.PI * part)) / 2;
        return SharedRandom.Range(0f, 1) <= chance;
    }

    public void Spawn(float distance) => _lastDropDistance = MathF.Max(_lastDropDistance, distance);

    public void NextPowerup() => _dropIndex++;

    public void PickUp(float distance) => _pickedUpIndexes.Add(IntervalOf(distance) + 1);

    private int IntervalOf(float distance) => (int)DistanceInterval == 0 ? 0 : (int)distance / (int)DistanceInterval;
}
