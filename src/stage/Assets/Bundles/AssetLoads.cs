using System.Diagnostics;

namespace Stage;

/// <summary>Loads that run on pool threads and become real on the main thread.</summary>
internal static class AssetLoads
{
    private const double MillisecondsInFrame = 2;
    private static readonly List<AssetRequest> Running = [];

    public static void Start(StageOptions options)
    {
        Running.Clear();
        PackedResources.Open(Folders.Packed);
    }

    public static AssetRequest Begin(List<AssetFile> files, Func<IReadOnlyList<StageObject>> collect)
    {
        var request = new AssetRequest(files, collect);
        Running.Add(request);
        MainThread.Track(Task.Run(request.Read));
        return request;
    }

    /// <summary>Step 4 of a frame: makes what was read, for a short while. With a test clock all of it, so that every run is alike.</summary>
    public static void Finish()
    {
        var began = Stopwatch.GetTimestamp();
        for (var i = 0; i < Running.Count; )
        {
            if (!Clock.IsTest && Stopwatch.GetElapsedTime(began).TotalMilliseconds > MillisecondsInFrame)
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
