using System.ComponentModel;
using System.Diagnostics;

namespace Stage;

/// <summary>Information about the running program, and control over it.</summary>
public static class Application
{
    private static Action<Uri> _urlHandler = OpenInSystem;

    public static string ProductName { get; private set; } = "";
    public static string Version { get; private set; } = "";
    public static string PackageId { get; private set; } = "";
    public static bool IsDebugBuild { get; private set; }
    public static bool HasFocus => ScriptWorld.HasFocus;
    public static string Platform { get; } =
        OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "OSX"
        : "Linux";

    /// <summary>Frame rate cap for displays without vertical sync.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Quits at the end of this frame; the calling code continues.</summary>
    public static void Quit() => FrameLoop.IsQuitting = true;

    /// <summary>Opens an http, https or mailto URL in the system's default program. Other addresses are ignored.</summary>
    public static void OpenUrl(string address)
    {
        if (CanOpenUrl(address))
            _urlHandler(new(address));
    }

    public static bool CanOpenUrl(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto";

    internal static void Start(StageOptions options)
    {
        ProductName = options.ProductName;
        Version = options.Version;
        PackageId = options.PackageId;
        IsDebugBuild = options.IsDebugBuild;
        _urlHandler = options.UrlHandler ?? OpenInSystem;
    }

    private static void OpenInSystem(Uri uri)
    {
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception exception)
        {
            EngineLog.Warn($"Cannot open '{uri}': {exception.Message}");
        }
    }
}
