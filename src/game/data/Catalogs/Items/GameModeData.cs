/*
 * Gives game modes an icon and id, found by type, or null if unlisted.
 */
using Talvo.Definitions;

namespace Talvo.Data;

public class GameModeData : UniqueItemData<GameModeType>
{
    public static GameModeData? GetGameModeData(GameModeType type) =>
        AssetDataBase.Find(DataBaseType.GameModes, type, static (GameModeData data) => data.Type);
}

public class GameModeDataBase : DataBase<GameModeData>;
