namespace Stage;

/// <summary>An asset on its way: read once, by whichever thread comes first, then made on the main thread.</summary>
internal sealed class AssetFile(AssetBundle bundle, BundleEntry entry)
{
    private readonly Lazy<AssetContent?> _content = new(() => TryToRead(bundle, entry));

    /// <summary>Null for what fails. That is read again when it is made, and reported then.</summary>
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
