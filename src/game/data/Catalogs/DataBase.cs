using Stage;

namespace Talvo.Data;

/// <summary>Base class of catalogs. The entries are read-only at run time.</summary>
public abstract class DataBase<T> : DataAsset, IDataBase
    where T : class, IData
{
    public T[] Entries = [];

    IData[] IDataBase.Data => Entries;
}
