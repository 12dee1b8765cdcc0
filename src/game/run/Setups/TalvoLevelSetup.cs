/*
 * Describes a run's track as an asset, resolving the main part and the parts of each
 * sub-environment only when asked.
 */
using Stage;
using Talvo.Data;

namespace Talvo.Track;

/// <inheritdoc cref="LevelSetup"/>
public class TalvoLevelSetup : DataAsset, LevelSetup
{
    public TalvoLevelPartSetup MainPart = new();
    public Dictionary<SubEnvironment, TalvoLevelPartKindSetup> SubEnvironmentSetup = [];

    LevelPartSetup LevelSetup.MainPart => MainPart.GetLevelPartSetup();

    /// <summary>
    /// TalvoWorldPartType compares by id, so a separately created key for the same sub-environment
    /// finds its entry.
    /// </summary>
    public IReadOnlyDictionary<WorldPartType, LevelPartKindSetup> GetLevelPartSetups() =>
        SubEnvironmentSetup.ToDictionary(
            WorldPartType (entry) => new TalvoWorldPartType(entry.Key),
            entry => entry.Value.GetLevelPartKindSetup()
        );
}
