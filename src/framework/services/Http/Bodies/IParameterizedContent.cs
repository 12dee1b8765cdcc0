namespace Korvat.Network;

/// <summary>A request body that accepts named parameters, such as the default parameters.</summary>
public interface IParameterizedContent
{
    /// <exception cref="ArgumentException">The body already contains this key.</exception>
    void Add(string key, object? value);
}
