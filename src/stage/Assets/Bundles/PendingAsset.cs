namespace Stage;

/// <summary>An asset that is being loaded: read once by whichever thread gets to it first, then deserialized on the main thread.</summary>
internal sealed class PendingAsset(AssetBundle bundle, BundleEntry entry)
{
    private readonly Lazy<AssetContent?> _content = new(() => TryRead(bundle, entry));

    /// <summary>Returns null on failure; the main thread then repeats the read and logs the error.</summary>
    public AssetContent? Read() => _content.Value;

    public void Deserialize() => bundle.Deserialize(entry);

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
