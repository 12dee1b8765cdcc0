using Stage;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>The level setups of all levels.</summary>
public class LevelDataSet : DataAsset
{
    internal const string Path = "LevelSetup/LevelDataSet";
    private static LevelDataSet? _instance;

    /// <summary>Keyed by the lower-case setup name from the level's balance row.</summary>
    public Dictionary<string, TalvoLevelSetup> LevelSetups = [];

    /// <summary>Used for levels that have no setup of their own.</summary>
    public Dictionary<GameEnvironmentType, TalvoLevelSetup> EndlessSetups = [];
    public Dictionary<GameEnvironmentType, TalvoLevelSetup> BossFightSetups = [];
    public TalvoLevelSetup? Tutorial;

    /// <summary>Debug option: plays <see cref="LevelTry"/> instead.</summary>
    public bool ChangeToTryMode;
    public TalvoLevelSetup? LevelTry;

    /// <summary>Loads the data set on first use.</summary>
    public static LevelDataSet GetDataSet()
    {
        if (!_instance.Exists())
            _instance = PackedResources.Load<LevelDataSet>(Path) ?? throw new InvalidDataException($"'{Path}' is missing.");
        return _instance;
    }

    /// <summary>Normalizes the keys to trimmed lower case.</summary>
    public void OnValidate() => LevelSetups = LevelSetups.ToDictionary(entry => entry.Key.ToLowerInvariant().Trim(), entry => entry.Value);
}
