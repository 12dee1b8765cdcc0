namespace Stage;

/// <summary>A bundle on its way, from a file or over the network.</summary>
public sealed class BundleRequest : Operation
{
    /// <summary>Null while it is on its way, and when it failed.</summary>
    public AssetBundle? Bundle { get; private set; }

    /// <summary>0 when nothing had to be transferred.</summary>
    public ulong ReceivedBytes { get; internal set; }

    /// <summary>Of the server's answer; 0 without one.</summary>
    public int ResponseCode { get; internal set; }
    public bool IsHttpError => ResponseCode >= 400;
    public bool IsNetworkError { get; internal set; }
    public string? Error { get; internal set; }

    /// <summary>The work may end on any thread; the bundle is there when frames resume what is due.</summary>
    internal void Run(Func<Task<AssetBundle?>> work)
    {
        MainThread.Track(
            Task.Run(async () =>
            {
                var bundle = await work();
                MainThread.Post(() =>
                {
                    Bundle = AssetBundle.Enlist(bundle);
                    Finish();
                });
            })
        );
    }

    internal void Report(ulong received, long? whole)
    {
        ReceivedBytes = received;
        if (whole > 0)
            Progress = Math.Min(1, (float)received / whole.Value);
    }
}
