namespace Talvo.Track;

/// <summary>A level setup made by code, from parts of others.</summary>
public class StandardLevelSetup : LevelSetup
{
    public required LevelPartSetup MainPart { get; set; }
    public IReadOnlyDictionary<WorldPartType, LevelPartKindSetup> LevelKinds { get; set; } =
        new Dictionary<WorldPartType, LevelPartKindSetup>();

    public IReadOnlyDictionary<WorldPartType, LevelPartKindSetup> GetLevelPartSetups() => LevelKinds;
}
