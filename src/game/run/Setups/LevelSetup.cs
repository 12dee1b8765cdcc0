namespace Talvo.Track;

/// <summary>Describes the track of a run.</summary>
public interface LevelSetup
{
    LevelPartSetup MainPart { get; }

    /// <summary>The world part types that the run can switch to.</summary>
    IReadOnlyDictionary<WorldPartType, LevelPartKindSetup> GetLevelPartSetups();
}
