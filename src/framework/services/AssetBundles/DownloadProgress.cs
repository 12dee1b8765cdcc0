namespace Korvat.ResourceManagement;

/// <summary>Download progress of one bundle. The same instance is reused for every update.</summary>
public sealed class DownloadProgress
{
    /// <summary>From 0 to 1.</summary>
    public float Progress { get; set; }

    /// <summary>0 for a local or cached bundle.</summary>
    public ulong DownloadedBytes { get; set; }
}
