/*
 * Picks the segment for the next road. GetSegment asks the navigator's current slot, steps past
 * slots that yield nothing and, after the last try, falls back to the environment's road groups.
 * Both ways out go through RecordSpawned, so the shared provider manager learns of each pick. The
 * navigator still stands on the chosen slot afterwards; the caller moves it on with Advance.
 */
using Korvat.Logging;

namespace Talvo.Track;

/// <content>Segment selection.</content>
public partial class TalvoWorld
{
    private const int _maxTryGetSegment = 20;

    /// <summary>Skips slots that yield no segment.</summary>
    private Segment GetSegment()
    {
        _segmentProviderManager.SetDifficulty(_difficultyManager.Difficulty);
        for (var tries = 0; tries < _maxTryGetSegment; tries++)
        {
            if (_navigator.Current?.GetSegment() is { } segment)
                return RecordSpawned(segment);
            _navigator.Next();
        }
        Log.Error("The level setup gives no road at {0}; using a random road of the environment.", _navigator.GetCurrentMainPosition());
        return RecordSpawned(GetAnySegment());
    }

    private Segment RecordSpawned(Segment segment)
    {
        _segmentProviderManager.AddSpawnedSegment(segment.RoadId, segment.SchemeId);
        return segment;
    }

    private Segment GetAnySegment()
    {
        var groups = _dataset.GetGroups();
        groups.RemoveWhere(group => group.WorldPartTrigger != null || group.RoadDescriptorIds.Count == 0);
        var provider = new TalvoSegmentProvider(groups, []);
        provider.SetManager(_segmentProviderManager);
        return provider.GetSegment() ?? throw new InvalidOperationException("The run's environment has no roads with schemes.");
    }

    /// <summary>Moves to the next slot, or switches world part if the segment triggers one.</summary>
    private void Advance(Segment segment, SegmentPosition mainPosition)
    {
        // A trigger must not also step the navigator: ChangeWorldPart already increments
        // mainPosition, so the main part resumes one past this slot.
        if (segment.WorldPartTrigger is { } trigger)
            ChangeWorldPart(trigger, mainPosition);
        else
            _navigator.Next();
    }
}
