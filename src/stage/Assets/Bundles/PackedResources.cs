namespace Stage;

/// <summary>The assets that come with the program, by path.</summary>
public static class PackedResources
{
    internal const string BundleName = "resources";

    /// <summary>Null in a program without any.</summary>
    internal static AssetBundle? Bundle { get; private set; }

    public static T? Load<T>(string path)
        where T : StageObject => Bundle?.Load<T>(path);

    /// <summary>Takes assets of other bundles too. The next load reads the asset again.</summary>
    public static void Unload(StageObject asset)
    {
        if (Release(asset))
            Objects.DestroyNow(asset);
    }

    /// <summary>Leaves an asset to the caller; the next load makes another.</summary>
    internal static bool Release(StageObject asset) =>
        Bundle?.Release(asset) == true || AssetBundle.Loaded.Any(bundle => bundle.Release(asset));

    internal static void Open(string folder)
    {
        var file = Path.Combine(folder, BundleName + ".bundle");
        Bundle = File.Exists(file) ? AssetBundle.Read(file) : null;
    }

    internal static void Close()
    {
        Bundle?.Unload(withObjects: true);
        Bundle = null;
    }
}
