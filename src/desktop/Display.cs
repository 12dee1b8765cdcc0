using System.Runtime.InteropServices;

namespace Talvo.Desktop;

/// <summary>
/// A connection to the display. Raylib crashes without a display, so check first and keep the connection until the window is open: a
/// headless X server resets when its last client disconnects.
/// </summary>
internal sealed partial class Display : IDisposable
{
    private readonly nint _connection;

    private Display(nint connection) => _connection = connection;

    /// <summary>Returns null if there is no usable display. Windows and macOS always have one.</summary>
    public static Display? Find()
    {
        if (!OperatingSystem.IsLinux())
            return new(0);
        try
        {
            var connection = Open(null);
            if (connection == 0)
                return null;
            var display = new Display(connection);
            if (HasOpenGl(connection, out _, out _) != 0)
                return display;
            display.Dispose();
            return null;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    public void Dispose()
    {
        if (_connection != 0)
            _ = Close(_connection);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Close(nint display);

    [LibraryImport("libGL.so.1", EntryPoint = "glXQueryExtension")]
    private static partial int HasOpenGl(nint display, out int errorBase, out int eventBase);
}
