namespace Korvat.Security;

/// <summary>Holds the in-memory value of a preference variable.</summary>
public interface ITypeWrapper<T>
{
    T Value { get; set; }
}
