using Talvo.Content.Building;
using Talvo.Data;

namespace Talvo.Content.Catalogs;

/// <summary>The base of catalogs: a file each, and one line an entry.</summary>
internal abstract class Catalog<TCatalog, TEntry> : IContent
    where TCatalog : DataBase<TEntry>, new()
    where TEntry : class, IData
{
    private ContentBuilder _content = null!;

    protected abstract TEntry[] Entries { get; }

    /// <summary>What was packed.</summary>
    public IReadOnlyList<TEntry> All { get; private set; } = [];

    public virtual Task AddTo(ContentBuilder content)
    {
        _content = content;
        var entries = Entries;
        All = entries;
        var path = AssetDataBase.Catalogs.Single(catalog => catalog.Class == typeof(TCatalog)).Path;
        content.Resources.Add(path, new TCatalog { Entries = entries });
        return Task.CompletedTask;
    }

    /// <summary>An asset by its name, whoever adds it and when.</summary>
    protected AssetData Asset(string name) => _content.Reference(name);
}
