using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Stage;

namespace Talvo.Desktop.Sound;

/// <summary>Opens and closes the audio device.</summary>
internal static unsafe partial class AudioOutput
{
    private const string AlsaLibrary = "libasound.so.2";

    /// <summary>Returns false if there is no audio device; the game then runs silently.</summary>
    public static bool TryOpen()
    {
        SilenceAlsa();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (Raylib.IsAudioDeviceReady())
            return true;
        EngineLog.Warn("No audio device was found; the game runs without sound.");
        return false;
    }

    public static void Close() => Raylib.CloseAudioDevice();

    /// <summary>ALSA prints dozens of lines to the console while it probes for devices.</summary>
    private static void SilenceAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad(AlsaLibrary, out _))
            _ = SetAlsaErrorHandler(&IgnoreAlsaError);
    }

    [LibraryImport(AlsaLibrary, EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void IgnoreAlsaError() { }
}
