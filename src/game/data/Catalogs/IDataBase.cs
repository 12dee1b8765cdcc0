namespace Talvo.Data;

/// <summary>A catalog: authored entries in their authored order.</summary>
public interface IDataBase
{
    IData[] Data { get; }
}
