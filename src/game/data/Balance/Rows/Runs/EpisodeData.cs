using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A series of levels with its own energy and with rewards for collected stars.</summary>
public class EpisodeData(JObject row) : SortedBalanceData(row)
{
    public DateTime StartDate { get; } = DateOf(row, "startdate");
    public DateTime EndDate { get; } = DateOf(row, "enddate");

    /// <summary>The energy currency that the levels cost.</summary>
    public uint EnergyReference { get; } = row["refenergy"];
    public int MaxEnergyValue { get; } = row["maxenergy"];

    /// <summary>The energy refill bundles: one paid, one for a video.</summary>
    public uint EnergyBundleReference { get; } = row["refenergybundle"];
    public uint EnergyVideoReference { get; } = row["refenergyvideo"];

    /// <summary>The star threshold of each reward, ascending.</summary>
    public int[] Stars { get; } = row.Ints("stars");
    public uint[] Rewards { get; } = row.Ids("refrewards");
    public int[] RewardAmounts { get; } = row.Ints("rewardamounts");

    /// <summary>Level ids in playing order.</summary>
    public uint[] LevelReferences { get; } = row.Ids("levels");
    public string IconSprite { get; } = row["iconsprite"];
    public int IconSpriteIndex { get; } = row["iconspriteindex"];
    public string IconSpriteName { get; } = row["iconspritename"];
    public string IconSpriteAssetBundleName { get; } = row["assetbundlename"];

    public bool IsStory() => SubKind == 1;

    public bool IsSpyMission() => SubKind == 2;

    public bool IsCampaign() => SubKind == 3;

    public bool IsAvailableInTime(DateTime time) => StartDate < time && time < EndDate;

    /// <summary>Returns the index of the last reward that the stars reach, or -1.</summary>
    public int GetStarIndex(int star)
    {
        var next = Array.FindIndex(Stars, threshold => star < threshold);
        return (next >= 0 ? next : Stars.Length) - 1;
    }

    /// <summary>Returns 0 for the first level.</summary>
    public uint GetPreviousLevelId(uint id)
    {
        var index = Array.IndexOf(LevelReferences, id);
        return index > 0 ? LevelReferences[index - 1] : 0;
    }

    private static DateTime DateOf(JObject row, string key) => (string)row[key] == "" ? DateTime.MinValue : row.Date(key);
}
