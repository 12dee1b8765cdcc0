namespace Stage;

/// <summary>An asset that is being loaded: read once by whichever thread gets to it first, then deserialized on the main thread.</summary>
internal sealed class AssetFile(AssetBundle bundle, BundleEntry entry)
{
    private readonly Lazy<AssetContent?> _content = new(() => TryToRead(bundle, entry));

    /// <summary>Returns null on failure; the main thread then repeats the read and logs the error.</summary>
    public AssetContent? Read() => _content.Value;

    public void Make() => bundle.Make(entry);

    private static AssetContent? TryToRead(AssetBundle bundle, BundleEntry entry)
    {
        try
        {
            var content = bundle.Read(entry);
            (content.Whole as IBulkAsset)?.Unpack();
            return content;
        }
        catch (Exception)
        {
            return null;
        }
    }
}
