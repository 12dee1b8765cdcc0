using Korvat.Core;

namespace Korvat.Model;

/// <summary>What the framework asks of the game's balance. The game's balance service implements it.</summary>
public interface IBalanceTables : IService
{
    /// <summary>The names of the tables by the kinds of their items, which are the top eight bits of the item ids.</summary>
    IReadOnlyDictionary<int, string> Tables { get; }

    /// <summary>The description in the item's row; null when there is no such row.</summary>
    string? GetDescription(uint id);
}
