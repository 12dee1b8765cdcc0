namespace Talvo;

/// <summary>A filtered view of a balance table.</summary>
public interface IBalanceDataProvider<out T>
{
    IEnumerable<T> Filter();
}
