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

    public Task AddTo(ContentBuilder content)
    {
        _content = content;
        var path = AssetDataBase.Catalogs.Single(catalog => catalog.Class == typeof(TCatalog)).Path;
        content.Resources.Add(path, new TCatalog { Entries = Entries });
        return Task.CompletedTask;
    }

    /// <summary>An asset by its name, whoever adds it and when.</summary>
    protected AssetData Asset(string name) => _content.Reference(name);
}
