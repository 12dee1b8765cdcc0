using System.Diagnostics;

namespace Stage;

/// <summary>Runs asynchronous asset loads: files are read on the thread pool and deserialized on the main thread.</summary>
internal static class AssetLoadQueue
{
    private const double FrameBudgetMilliseconds = 2;
    private static readonly List<AssetRequest> Running = [];

    public static void Start()
    {
        Running.Clear();
        PackedResources.Open(Folders.Packed);
    }

    public static AssetRequest Begin(List<PendingAsset> files, Func<IReadOnlyList<StageObject>> collect)
    {
        var request = new AssetRequest(files, collect);
        Running.Add(request);
        MainThread.Track(Task.Run(request.Read));
        return request;
    }

    /// <summary>
    /// Step 4 of a frame: deserializes finished reads within a time budget. With a test clock there is no budget, so that tests are
    /// deterministic.
    /// </summary>
    public static void Finish()
    {
        var began = Stopwatch.GetTimestamp();
        for (var i = 0; i < Running.Count; )
        {
            if (!Clock.IsTest && Stopwatch.GetElapsedTime(began).TotalMilliseconds > FrameBudgetMilliseconds)
                return;
            var request = Running[i];
            if (request.IsRead)
                request.Advance();
            if (request.IsDone)
                Running.RemoveAt(i);
            else if (!request.IsRead)
                i++;
        }
    }

    public static void Stop()
    {
        foreach (var bundle in AssetBundle.Loaded.ToArray())
            bundle.Unload(withObjects: true);
        PackedResources.Close();
    }
}
