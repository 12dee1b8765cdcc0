namespace Stage;

/// <summary>An asset that is being loaded: read once by whichever thread gets to it first, then deserialized on the main thread.</summary>
internal sealed class PendingAsset(AssetBundle bundle, BundleEntry entry)
{
    private readonly Lazy<AssetContent?> _content = new(() => TryRead(bundle, entry));
    private int _isDropped;

    /// <summary>Returns null on failure; the main thread then repeats the read and logs the error.</summary>
    public AssetContent? Read()
    {
        var content = _content.Value;
        if (Interlocked.CompareExchange(ref _isDropped, 0, 0) != 0)
            MainThread.Post(Destroy);
        return content;
    }

    /// <summary>
    /// Destroys the asset together with its texture on the GPU. An asset that another thread is still reading is destroyed afterwards.
    /// </summary>
    public void Drop()
    {
        Interlocked.Exchange(ref _isDropped, 1);
        if (_content.IsValueCreated)
            Destroy();
    }

    public void Deserialize() => bundle.Deserialize(entry);

    private void Destroy() => Objects.DestroyNow(_content.Value?.Asset);

    private static AssetContent? TryRead(AssetBundle bundle, BundleEntry entry)
    {
        try
        {
            var content = bundle.Read(entry);
            (content.Asset as IBinaryAsset)?.Unpack();
            return content;
        }
        catch (Exception)
        {
            return null;
        }
    }
}
