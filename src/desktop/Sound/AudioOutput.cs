using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Stage;

namespace Talvo.Desktop.Sound;

/// <summary>Opens and closes the audio device.</summary>
internal static unsafe partial class AudioOutput
{
    private const string AlsaLibrary = "libasound.so.2";
    private static MixerDevice? _device;

    /// <summary>Returns null if there is no audio device; the game then runs silently.</summary>
    public static ISoundDevice? Open()
    {
        SilenceAlsa();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
        {
            EngineLog.Warn("No audio device was found; the game runs without sound.");
            return null;
        }
        return _device = new MixerDevice();
    }

    public static void Close()
    {
        if (_device == null)
            return;
        _device.Close();
        Raylib.CloseAudioDevice();
    }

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
