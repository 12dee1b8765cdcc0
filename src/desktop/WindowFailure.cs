using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Talvo.Desktop;

/// <summary>Ends the program with an explanation if no window can be opened. Raylib only logs the reason and then crashes.</summary>
internal static unsafe partial class WindowFailure
{
    private const uint ErrorIcon = 0x10;

    /// <summary>Parts of GLFW's errors about OpenGL, on Linux, Windows, macOS and all three. With any of them, there is no window.</summary>
    private static readonly string[] OpenGlWarnings = ["GLX: ", "WGL: ", "NSGL: ", "OpenGL"];

    public static void ExitOnFailure(Action openWindow)
    {
        Raylib.SetTraceLogCallback(&OnLogged);
        openWindow();
        Raylib.SetTraceLogCallback(null);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnLogged(int level, sbyte* format, sbyte* arguments)
    {
        var message = Logging.GetLogMessage((nint)format, (nint)arguments);
        Console.Error.WriteLine(message);
        if (message == "GLFW: Failed to initialize GLFW")
            Exit($"There is no display to open the game's window on.{(OperatingSystem.IsLinux() ? " It needs X11 or XWayland." : "")}");
        if (message == "GLFW: Failed to determine Monitor to center Window")
            Exit("There is no active monitor to open the game's window on.");
        if (OpenGlWarnings.Any(message.Contains))
            Exit("The game needs OpenGL 3.3, which this graphics driver does not have. A newer driver may have it.");
    }

    private static void Exit(string explanation)
    {
        Console.Error.WriteLine(explanation);
        if (OperatingSystem.IsWindows())
            _ = ShowMessageBox(0, explanation, "Talvo", ErrorIcon);
        Environment.Exit(1);
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessageBox(nint owner, string text, string caption, uint type);
}
