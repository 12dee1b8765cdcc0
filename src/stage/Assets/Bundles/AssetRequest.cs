namespace Stage;

/// <summary>Assets that are loaded while frames go on.</summary>
public sealed class AssetRequest : Operation
{
    private readonly List<AssetFile> _files;
    private readonly Func<IReadOnlyList<StageObject>> _collect;
    private volatile bool _isRead;
    private int _made;

    internal AssetRequest(List<AssetFile> files, Func<IReadOnlyList<StageObject>> collect)
    {
        _files = files;
        _collect = collect;
    }

    /// <summary>Null while it is on its way, and where there is none.</summary>
    public StageObject? Asset => AllAssets.Count > 0 ? AllAssets[0] : null;

    /// <summary>The asset itself first, then what was stored under it, where that was asked for.</summary>
    public IReadOnlyList<StageObject> AllAssets { get; private set; } = [];

    internal bool IsRead => _isRead;

    /// <summary>Any thread.</summary>
    internal void Read()
    {
        foreach (var file in _files)
            file.Read();
        _isRead = true;
    }

    /// <summary>Makes one more asset, and ends when all are there.</summary>
    internal void Advance()
    {
        if (_made < _files.Count)
        {
            _files[_made++].Make();
            Progress = (float)_made / (_files.Count + 1);
            return;
        }
        AllAssets = _collect();
        Finish();
    }
}
