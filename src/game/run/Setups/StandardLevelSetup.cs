namespace Talvo.Track;

/// <summary>A level setup assembled in code from existing parts.</summary>
public class StandardLevelSetup : LevelSetup
{
    public required LevelPartSetup MainPart { get; set; }
    public IReadOnlyDictionary<WorldPartType, LevelPartKindSetup> LevelKinds { get; set; } =
        new Dictionary<WorldPartType, LevelPartKindSetup>();

    public IReadOnlyDictionary<WorldPartType, LevelPartKindSetup> GetLevelPartSetups() => LevelKinds;
}
