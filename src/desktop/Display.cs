using System.Runtime.InteropServices;

namespace Talvo.Desktop;

/// <summary>Tells whether a window can open. Ask before Raylib tries, for it crashes where none can.</summary>
internal static partial class Display
{
    /// <summary>Windows and macOS always have one.</summary>
    public static bool IsUsable => !OperatingSystem.IsLinux() || CanDrawOnX();

    private static bool CanDrawOnX()
    {
        try
        {
            var display = OpenDisplay(null);
            if (display == 0)
                return false;
            var canDraw = HasOpenGl(display, out _, out _) != 0;
            _ = CloseDisplay(display);
            return canDraw;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenDisplay(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libGL.so.1", EntryPoint = "glXQueryExtension")]
    private static partial int HasOpenGl(nint display, out int errorBase, out int eventBase);
}
