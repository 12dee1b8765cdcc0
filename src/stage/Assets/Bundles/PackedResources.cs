namespace Stage;

/// <summary>Loads the assets that ship with the program, by path.</summary>
public static class PackedResources
{
    internal const string BundleName = "resources";

    /// <summary>Null if the program has no packed resources.</summary>
    internal static AssetBundle? Bundle { get; private set; }

    public static T? Load<T>(string path)
        where T : StageObject => Bundle?.Load<T>(path);

    /// <summary>Destroys an asset of this or any loaded bundle. The next load reads it again.</summary>
    public static void Unload(StageObject asset)
    {
        if (Release(asset))
            Objects.DestroyNow(asset);
    }

    /// <summary>Transfers ownership of an asset to the caller; the next load creates a new instance.</summary>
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
