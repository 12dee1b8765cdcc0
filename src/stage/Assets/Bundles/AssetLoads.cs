namespace Stage;

/// <summary>Loads that run on pool threads and become real on the main thread.</summary>
internal static class AssetLoads
{
    public static void Start(StageOptions options) => PackedResources.Open(Folders.Packed);

    /// <summary>Step 4 of a frame: finishes loads, for at most 2 ms.</summary>
    public static void Finish() { }

    public static void Stop()
    {
        foreach (var bundle in AssetBundle.Loaded.ToArray())
            bundle.Unload(withObjects: true);
        PackedResources.Close();
    }
}
