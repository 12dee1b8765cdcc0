namespace Korvat.ResourceManagement;

/// <summary>How far a bundle is. One object tells it all along.</summary>
public sealed class DownloadProgress
{
    /// <summary>From 0 to 1.</summary>
    public float Progress { get; set; }

    /// <summary>0 for a bundle that is on this machine already.</summary>
    public ulong DownloadedBytes { get; set; }
}
