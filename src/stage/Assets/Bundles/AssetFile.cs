namespace Stage;

/// <summary>An asset on its way: read on a pool thread, then made on the main thread.</summary>
internal sealed class AssetFile(AssetBundle bundle, BundleEntry entry)
{
    private AssetContent? _content;

    /// <summary>What fails here is read again when it is made, and reported then.</summary>
    public void Read()
    {
        try
        {
            _content = bundle.Read(entry);
            (_content.Whole as IBulkAsset)?.Unpack();
        }
        catch (Exception)
        {
            _content = null;
        }
    }

    public void Make() => bundle.Make(entry, _content);
}
