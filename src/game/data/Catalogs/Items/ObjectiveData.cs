/*
 * Gives objectives an icon and id; the ObjectiveKeys value is the search key.
 */
using Talvo.Objectives;

namespace Talvo.Data;

public class ObjectiveData : UniqueItemData<ObjectiveKeys>
{
    public static ObjectiveData? GetObjectiveData(ObjectiveKeys key) =>
        AssetDataBase.Find(DataBaseType.Objectives, key, static (ObjectiveData data) => data.Type);
}

public class ObjectiveDataBase : DataBase<ObjectiveData>;
