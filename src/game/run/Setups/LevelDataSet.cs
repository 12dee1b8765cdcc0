using Stage;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>The tracks of all levels.</summary>
public class LevelDataSet : DataAsset
{
    internal const string Path = "LevelSetup/LevelDataSet";
    private static LevelDataSet? _instance;

    /// <summary>By the name that a level's row gives, in lower case.</summary>
    public Dictionary<string, TalvoLevelSetup> LevelSetups = [];

    /// <summary>For levels without a setup of their own.</summary>
    public Dictionary<GameEnvironmentType, TalvoLevelSetup> EndlessSetups = [];
    public Dictionary<GameEnvironmentType, TalvoLevelSetup> BossFightSetups = [];
    public TalvoLevelSetup? Tutorial;

    /// <summary>With <see cref="LevelTry"/>, for authors who try out a level.</summary>
    public bool ChangeToTryMode;
    public TalvoLevelSetup? LevelTry;

    /// <summary>Loaded once.</summary>
    public static LevelDataSet GetDataSet()
    {
        if (!_instance.Exists())
            _instance = PackedResources.Load<LevelDataSet>(Path) ?? throw new InvalidDataException($"'{Path}' is missing.");
        return _instance;
    }

    /// <summary>Brings the names of levels into the form in which they are looked up.</summary>
    public void OnValidate() => LevelSetups = LevelSetups.ToDictionary(entry => entry.Key.ToLowerInvariant().Trim(), entry => entry.Value);
}
