namespace Talvo.Track;

/// <summary>Describes the track of a run.</summary>
public interface LevelSetup
{
    LevelPartSetup MainPart { get; }

    /// <summary>What the run can change into on the way.</summary>
    IReadOnlyDictionary<WorldPartType, LevelPartKindSetup> GetLevelPartSetups();
}
