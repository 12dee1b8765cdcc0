using Talvo.Definitions;

namespace Talvo;

/// <summary>The items that the player gained in one response.</summary>
public sealed class InventoryChanges
{
    /// <summary>Id of the item that the request referred to, or 0.</summary>
    public uint Id { get; set; }

    /// <summary>Gained amounts by item id, grouped by reason.</summary>
    public Dictionary<InventoryChangeType, Dictionary<uint, int>> SeparatedChangedItems { get; } = [];

    /// <summary>Returns the gained amounts summed over all reasons.</summary>
    public Dictionary<uint, int> GetAllChangedItems()
    {
        Dictionary<uint, int> all = [];
        foreach (var (id, amount) in SeparatedChangedItems.Values.SelectMany(items => items))
            if (amount > 0)
                all[id] = all.GetValueOrDefault(id) + amount;
        return all;
    }
}
