/*
 * Collects child groups, commands and properties in the order they are added and sorts them only
 * when a list is next read. Append sets one dirty flag shared by the three lists; the list
 * properties go through RefreshSortedLists, which sorts all three in place and clears it. Callers
 * receive the live lists, so adding to one during a foreach over it makes the enumeration throw.
 */
namespace Talvo.DevTools;

/// <summary>A node of the developer menu. Groups are listed by name; commands and properties by order, then by name.</summary>
public sealed class CommandGroup(string name)
{
    private readonly List<CommandGroup> _sortedGroups = [];
    private readonly List<BaseCommandItem> _sortedItems = [];
    private readonly List<BasePropertyItem> _sortedProps = [];
    private bool _dirty = true;

    public string Name { get; } = name;
    public IReadOnlyList<CommandGroup> Groups => Sorted(_sortedGroups);
    public IReadOnlyList<BaseCommandItem> Items => Sorted(_sortedItems);
    public IReadOnlyList<BasePropertyItem> Properties => Sorted(_sortedProps);

    public bool HasItem(string name) => _sortedItems.Exists(item => item.Name == name);

    public void Add(BaseCommandItem? item) => Append(_sortedItems, item);

    public void Add(BasePropertyItem? property) => Append(_sortedProps, property);

    public CommandGroup GetOrCreateGroup(string name)
    {
        // Searches direct children only, by exact, case-sensitive name.
        var group = _sortedGroups.Find(existing => existing.Name == name);
        if (group == null)
            Append(_sortedGroups, group = new(name));
        return group;
    }

    public void RefreshSortedLists()
    {
        if (!_dirty)
            return;
        _dirty = false;
        _sortedGroups.Sort((a, b) => a.Name.CompareTo(b.Name));
        _sortedItems.Sort(Compare);
        _sortedProps.Sort(Compare);

        // Order decides first, so (1, B) precedes (2, A); List.Sort is unstable, so entries equal
        // in both may swap places.
        static int Compare(DevItem a, DevItem b) => (a.Order, a.Name).CompareTo((b.Order, b.Name));
    }

    private void Append<T>(List<T> list, T? entry)
    {
        if (entry == null)
            return;
        list.Add(entry);
        _dirty = true;
    }

    private List<T> Sorted<T>(List<T> list)
    {
        RefreshSortedLists();
        return list;
    }
}
