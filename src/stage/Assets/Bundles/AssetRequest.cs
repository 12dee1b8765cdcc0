namespace Stage;

/// <summary>An asynchronous asset load.</summary>
public sealed class AssetRequest : Operation
{
    private readonly List<PendingAsset> _files;
    private readonly Func<IReadOnlyList<StageObject>> _collect;
    private volatile bool _isRead;
    private int _deserializedCount;

    internal AssetRequest(List<PendingAsset> files, Func<IReadOnlyList<StageObject>> collect)
    {
        _files = files;
        _collect = collect;
    }

    /// <summary>Null while loading, or if the asset was not found.</summary>
    public StageObject? Asset => AllAssets.Count > 0 ? AllAssets[0] : null;

    /// <summary>The main asset, followed by its sub-assets if they were requested.</summary>
    public IReadOnlyList<StageObject> AllAssets { get; private set; } = [];

    internal bool IsRead => _isRead;

    /// <summary>Runs on the thread pool.</summary>
    internal void Read()
    {
        foreach (var file in _files)
            file.Read();
        _isRead = true;
    }

    /// <summary>Deserializes one more asset, and finishes the request after the last.</summary>
    internal void Advance()
    {
        if (_deserializedCount < _files.Count)
        {
            _files[_deserializedCount++].Deserialize();
            Progress = (float)_deserializedCount / (_files.Count + 1);
            return;
        }
        AllAssets = _collect();
        Finish();
    }
}
