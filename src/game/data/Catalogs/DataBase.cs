using Stage;

namespace Talvo.Data;

/// <summary>The base of catalogs. Nobody writes to the entries while the game runs.</summary>
public abstract class DataBase<T> : DataAsset, IDataBase
    where T : class, IData
{
    public T[] Entries = [];

    IData[] IDataBase.Data => Entries;
}
