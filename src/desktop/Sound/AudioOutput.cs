using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Stage;

namespace Talvo.Desktop.Sound;

/// <summary>Streams the mixer's output to the audio device.</summary>
internal static unsafe class AudioOutput
{
    private const int SampleRate = 44100;
    private static readonly SoundMixer Mixer = new(SampleRate);
    private static AudioStream _stream;

    /// <summary>Returns null if there is no audio device; the game then runs silently.</summary>
    public static ISoundDevice? Open()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return null;
        _stream = Raylib.LoadAudioStream(SampleRate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
        return Mixer;
    }

    public static void Close()
    {
        if (!Raylib.IsAudioDeviceReady())
            return;
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames) => Mixer.Mix(new Span<float>(buffer, (int)frames * 2));
}
