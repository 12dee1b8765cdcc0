using Talvo.Definitions;

namespace Talvo.Data.Environment;

/// <summary>The assets of an environment.</summary>
public class EnvironmentData : UniqueItemData<GameEnvironmentType>
{
    public AssetData? MoodPrefab;

    /// <summary>The environment's photo, by mood index.</summary>
    public AssetData[] Posters = [];

    /// <summary>The blurred background of the menus while an event takes place here, by mood index.</summary>
    public AssetData[] Backdrops = [];
    public bool HasCallout = true;
    public AssetData? CalloutCinematic;
    public AssetData? AmbientSound;

    public static EnvironmentData? GetData(GameEnvironmentType type) =>
        AssetDataBase.Find(DataBaseType.Environments, type, static (EnvironmentData data) => data.Type);

    /// <exception cref="InvalidOperationException">The catalog has no such environment.</exception>
    public static EnvironmentData GetEnvironmentDataByType(GameEnvironmentType type) =>
        GetData(type) ?? throw new InvalidOperationException($"The catalog has no environment {type}.");
}

public class EnvironmentDataBase : DataBase<EnvironmentData>;
