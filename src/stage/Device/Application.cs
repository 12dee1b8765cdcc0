using System.ComponentModel;
using System.Diagnostics;

namespace Stage;

/// <summary>The program that runs.</summary>
public static class Application
{
    public static string ProductName { get; private set; } = "";
    public static string Version { get; private set; } = "";
    public static string PackageId { get; private set; } = "";
    public static bool IsDebugBuild { get; private set; }
    public static string Platform { get; } =
        OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "OSX"
        : "Linux";

    /// <summary>The limit where the display sets none.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Ends the program after this frame; the code behind the call still runs.</summary>
    public static void Quit() => FrameLoop.IsQuitting = true;

    /// <summary>Shows a page or begins a mail outside the program. Addresses that are neither do nothing.</summary>
    public static void OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
            return;
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception fault)
        {
            EngineLog.Warn($"Nothing here opens '{address}': {fault.Message}");
        }
    }

    internal static void Start(StageOptions options)
    {
        ProductName = options.ProductName;
        Version = options.Version;
        PackageId = options.PackageId;
        IsDebugBuild = options.IsDebugBuild;
    }
}
