/*
 * Gives endless leagues an icon and id, found by type; an unlisted league yields null.
 */
using Talvo.Definitions;

namespace Talvo.Data;

public class EndlessLeagueData : UniqueItemData<EndlessLeagueType>
{
    public static EndlessLeagueData? GetData(EndlessLeagueType type) =>
        AssetDataBase.Find(DataBaseType.EndlessLeague, type, static (EndlessLeagueData data) => data.Type);
}

public class EndlessLeagueDataBase : DataBase<EndlessLeagueData>;
