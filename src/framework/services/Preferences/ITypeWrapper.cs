namespace Korvat.Security;

/// <summary>Holds the value that a preference variable keeps in memory.</summary>
public interface ITypeWrapper<T>
{
    T Value { get; set; }
}
