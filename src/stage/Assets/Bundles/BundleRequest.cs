namespace Stage;

/// <summary>An asynchronous bundle load from a file or the network.</summary>
public sealed class BundleRequest : Operation
{
    /// <summary>Null while loading and after a failure.</summary>
    public AssetBundle? Bundle { get; private set; }

    /// <summary>0 if the bundle came from disk.</summary>
    public ulong ReceivedBytes { get; internal set; }

    /// <summary>HTTP status code; 0 if there was no response.</summary>
    public int ResponseCode { get; internal set; }
    public bool IsHttpError => ResponseCode >= 400;
    public bool IsNetworkError { get; internal set; }
    public string? Error { get; internal set; }

    /// <summary>Runs the work on the thread pool and completes the request on the main thread.</summary>
    internal void Run(Func<Task<AssetBundle?>> work)
    {
        MainThread.Track(
            Task.Run(async () =>
            {
                var bundle = await work();
                MainThread.Post(() =>
                {
                    Bundle = AssetBundle.Register(bundle);
                    Finish();
                });
            })
        );
    }

    internal void Report(ulong received, long? total)
    {
        ReceivedBytes = received;
        if (total > 0)
            Progress = Math.Min(1, (float)received / total.Value);
    }
}
