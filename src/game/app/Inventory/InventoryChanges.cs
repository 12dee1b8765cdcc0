using Talvo.Definitions;

namespace Talvo;

/// <summary>What the player gained with one answer of the server.</summary>
public sealed class InventoryChanges
{
    /// <summary>The item that the request was about; 0 where it was about none.</summary>
    public uint Id { get; set; }

    /// <summary>By the reason of the gain: items and their amounts.</summary>
    public Dictionary<InventoryChangeType, Dictionary<uint, int>> SeparatedChangedItems { get; } = [];

    /// <summary>What was gained for several reasons counts once, with the sum.</summary>
    public Dictionary<uint, int> GetAllChangedItems()
    {
        Dictionary<uint, int> all = [];
        foreach (var (id, amount) in SeparatedChangedItems.Values.SelectMany(items => items))
            if (amount > 0)
                all[id] = all.GetValueOrDefault(id) + amount;
        return all;
    }
}
