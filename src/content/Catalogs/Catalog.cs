using Talvo.Content.Building;
using Talvo.Data;

namespace Talvo.Content.Catalogs;

/// <summary>Base class of the content providers that each pack one catalog.</summary>
internal abstract class Catalog<TCatalog, TEntry> : IContentProvider
    where TCatalog : DataBase<TEntry>, new()
    where TEntry : class, IData
{
    private ContentBuilder _content = null!;

    protected abstract TEntry[] Entries { get; }

    /// <summary>The packed entries.</summary>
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

    /// <summary>References an asset by name; the asset may be added later or by another provider.</summary>
    protected AssetData Asset(string name) => _content.Reference(name);
}
