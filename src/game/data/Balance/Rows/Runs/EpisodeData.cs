using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A series of levels with an energy of its own, and rewards for the stars that are earned in it.</summary>
public class EpisodeData(JObject row) : SortedBalanceData(row)
{
    public DateTime StartDate { get; } = DateOf(row, "startdate");
    public DateTime EndDate { get; } = DateOf(row, "enddate");

    /// <summary>The currency that its levels cost.</summary>
    public uint EnergyReference { get; } = row["refenergy"];
    public int MaxEnergyValue { get; } = row["maxenergy"];

    /// <summary>The bundles that refill the energy, for money and for a video.</summary>
    public uint EnergyBundleReference { get; } = row["refenergybundle"];
    public uint EnergyVideoReference { get; } = row["refenergyvideo"];

    /// <summary>From how many stars on each of the rewards is due, fewest first.</summary>
    public int[] Stars { get; } = row.Ints("stars");
    public uint[] Rewards { get; } = row.Ids("refrewards");
    public int[] RewardAmounts { get; } = row.Ints("rewardamounts");

    /// <summary>In the order of play.</summary>
    public uint[] LevelReferences { get; } = row.Ids("levels");
    public string IconSprite { get; } = row["iconsprite"];
    public int IconSpriteIndex { get; } = row["iconspriteindex"];
    public string IconSpriteName { get; } = row["iconspritename"];
    public string IconSpriteAssetBundleName { get; } = row["assetbundlename"];

    public bool IsStory() => SubKind == 1;

    public bool IsSpyMission() => SubKind == 2;

    public bool IsCampaign() => SubKind == 3;

    public bool IsAvailableInTime(DateTime time) => StartDate < time && time < EndDate;

    /// <summary>The last reward that so many stars reach, or -1.</summary>
    public int GetStarIndex(int star)
    {
        var next = Array.FindIndex(Stars, threshold => star < threshold);
        return (next >= 0 ? next : Stars.Length) - 1;
    }

    /// <summary>0 before the first level.</summary>
    public uint GetPreviousLevelId(uint id)
    {
        var index = Array.IndexOf(LevelReferences, id);
        return index > 0 ? LevelReferences[index - 1] : 0;
    }

    private static DateTime DateOf(JObject row, string key) => (string)row[key] == "" ? DateTime.MinValue : row.Date(key);
}
