using Korvat.Core;

namespace Korvat.Model;

/// <summary>The framework's view of the balance data, implemented by the game's balance service.</summary>
public interface IBalanceTables : IService
{
    /// <summary>Table names by item type, which is the top eight bits of an item id.</summary>
    IReadOnlyDictionary<int, string> Tables { get; }

    /// <summary>Returns the item's description, or null if the item does not exist.</summary>
    string? GetDescription(uint id);
}
