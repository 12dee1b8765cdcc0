using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>An offer for some players and a limited time. The server decides who gets it by the conditions; -1 means none.</summary>
public class SpecialOfferData(JObject row) : SortedBalanceData(row)
{
    public uint Duration { get; } = row["duration"];

    /// <summary>How often one player may buy it.</summary>
    public int Limit { get; } = row["limit"].AsInt(-1);
    public int SpecialOfferType { get; } = row["sptype"];

    /// <summary>As shown; the price already has it.</summary>
    public int Discount { get; } = row["discount"];

    public DateTime StartDate { get; } = row.DateOrNone("startdate");
    public DateTime EndDate { get; } = row.DateOrNone("enddate");
    public int SpendUsdMore { get; } = row["spendusdmore"].AsInt(-1);
    public int SpendUsdLess { get; } = row["spendusdless"].AsInt(-1);
    public int RegTimeLessDay { get; } = row["regtimelessday"].AsInt(-1);
    public int RegTimeMoreDay { get; } = row["regtimemoreday"].AsInt(-1);
    public int LastLoginElapsedTimeMore { get; } = row["lastloginelapsedtimemore"].AsInt(-1);
    public int LastLoginElapsedTimeLess { get; } = row["lastloginelapsedtimeless"].AsInt(-1);

    /// <summary>The agent skin that the offer is about.</summary>
    public uint IsSkinUnlocked { get; } = row["isskinunlocked"];
    public int SkinIsLessLvl { get; } = row["unlockedlesslvl"].AsInt(-1);
    public int SkinIsMoreLvl { get; } = row["ownedcharacterlvl"].AsInt(-1);
}
