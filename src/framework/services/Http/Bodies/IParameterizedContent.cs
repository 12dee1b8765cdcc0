namespace Korvat.Network;

/// <summary>A body that takes named parameters, such as those that go with every request.</summary>
public interface IParameterizedContent
{
    /// <exception cref="ArgumentException">The body has this key already.</exception>
    void Add(string key, object? value);
}
