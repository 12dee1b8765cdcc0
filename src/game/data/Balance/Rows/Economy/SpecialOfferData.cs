using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A time-limited offer. The server selects the players by its conditions; -1 disables a condition.</summary>
public class SpecialOfferData(JObject row) : SortedBalanceData(row)
{
    public uint Duration { get; } = row["duration"];

    /// <summary>Maximum number of purchases per player.</summary>
    public int Limit { get; } = row["limit"].AsInt(-1);
    public int SpecialOfferType { get; } = row["sptype"];

    /// <summary>For display only; the price already includes it.</summary>
    public int Discount { get; } = row["discount"];

    public DateTime StartDate { get; } = row.DateOrMinValue("startdate");
    public DateTime EndDate { get; } = row.DateOrMinValue("enddate");
    public int SpendUsdMore { get; } = row["spendusdmore"].AsInt(-1);
    public int SpendUsdLess { get; } = row["spendusdless"].AsInt(-1);
    public int RegTimeLessDay { get; } = row["regtimelessday"].AsInt(-1);
    public int RegTimeMoreDay { get; } = row["regtimemoreday"].AsInt(-1);
    public int LastLoginElapsedTimeMore { get; } = row["lastloginelapsedtimemore"].AsInt(-1);
    public int LastLoginElapsedTimeLess { get; } = row["lastloginelapsedtimeless"].AsInt(-1);

    /// <summary>Id of the agent skin that the skin conditions refer to.</summary>
    public uint IsSkinUnlocked { get; } = row["isskinunlocked"];
    public int SkinIsLessLvl { get; } = row["unlockedlesslvl"].AsInt(-1);
    public int SkinIsMoreLvl { get; } = row["ownedcharacterlvl"].AsInt(-1);
}
