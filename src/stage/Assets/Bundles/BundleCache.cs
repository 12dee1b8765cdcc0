/*
 * Serves bundles from a disk folder and downloads those that are absent or unreadable. Request
 * starts Open, which tries the cached file, then calls Download and reads the result. A download
 * is written under a temporary name and moved into place only when complete, so a file under its
 * final name is never partly written by a running download. Failures end up as an error on the
 * request and a null bundle.
 */
using System.Net;

namespace Stage;

/// <summary>Disk cache of downloaded bundles, one file per name and version. A cached bundle is opened without a network request.</summary>
public static class BundleCache
{
    /// <summary>
    /// Keeps the bytes as the server sent them. Automatic decompression would also drop the
    /// Content-Length header, which Download passes on with its progress.
    /// </summary>
    private static readonly HttpClient Client = new(new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.None })
    {
        // Download limits waiting with its own token, which is renewed as data arrives.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public static bool IsReady => true;

    /// <summary>How long a download may stall before it fails.</summary>
    internal static TimeSpan StallTimeout { get; set; } = TimeSpan.FromSeconds(30);

    private static string Folder => Path.Combine(Folders.Cache, "bundles");

    public static BundleRequest Request(string address, string name, Hash128 version)
    {
        var request = new BundleRequest();
        // Clear depends on this form: it finds a bundle's files by the hashed name before the dash
        // and recognizes the version to keep by the end of the file name.
        var file = Path.Combine(Folder, $"{Hash128.Of(name)}-{version}");
        request.Run(() => Open(request, address, file));
        return request;
    }

    /// <summary>Removes all versions of a bundle, or all but one.</summary>
    public static void Clear(string name, Hash128? except = null)
    {
        if (!Directory.Exists(Folder))
            return;
        foreach (var file in Directory.GetFiles(Folder, $"{Hash128.Of(name)}-*"))
            if (except == null || !file.EndsWith(except.Value.ToString(), StringComparison.Ordinal))
                File.Delete(file);
    }

    /// <summary>A corrupt cached file is downloaded again.</summary>
    private static async Task<AssetBundle?> Open(BundleRequest request, string address, string file)
    {
        // Read logs a corrupt file and returns null, which leads on to the download.
        if (File.Exists(file) && AssetBundle.Read(file) is { } known)
            return known;
        try
        {
            await Download(request, address, file);
            if (AssetBundle.Read(file) is { } fetched)
                return fetched;
            File.Delete(file);
            request.Error = "The downloaded file is not a bundle.";
        }
        catch (Exception exception)
        {
            request.IsNetworkError = !request.IsHttpError;
            request.Error =
                exception is OperationCanceledException ? $"No data was received for {StallTimeout.TotalSeconds} s." : exception.Message;
        }
        EngineLog.Warn($"The bundle at '{address}' cannot be fetched: {request.Error}");
        return null;
    }

    private static async Task Download(BundleRequest request, string address, string file)
    {
        using var timeout = new CancellationTokenSource(StallTimeout);
        using var response = await Client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, timeout.Token);
        request.ResponseCode = (int)response.StatusCode;
        response.EnsureSuccessStatusCode();

        Directory.CreateDirectory(Folder);
        // The unique suffix keeps simultaneous downloads of the same bundle from writing to one
        // file.
        var temporary = $"{file}.{Guid.NewGuid():N}";
        try
        {
            await using (var source = await response.Content.ReadAsStreamAsync(timeout.Token))
            await using (var target = File.Create(temporary))
            {
                var buffer = new byte[81920];
                ulong received = 0;
                for (int count; (count = await source.ReadAsync(buffer, timeout.Token)) > 0; )
                {
                    // Restarts the countdown after each chunk. With 30 seconds, a ten-minute
                    // download succeeds as long as no single wait reaches that limit.
                    timeout.CancelAfter(StallTimeout);
                    await target.WriteAsync(buffer.AsMemory(0, count));
                    received += (ulong)count;
                    request.Report(received, response.Content.Headers.ContentLength);
                }
            }
            // The inner block has closed the target by now, so all data is written out before the
            // move.
            DataFolder.Move(temporary, file);
        }
        finally
        {
            // After a successful move there is nothing left to delete, which File.Delete accepts
            // silently; after a failure this removes the partial file.
            File.Delete(temporary);
        }
    }
}
