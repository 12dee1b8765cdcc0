using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Stage;

namespace Talvo.Desktop.Sound;

/// <summary>Brings the mixer's stream to the speakers.</summary>
internal static unsafe class SoundCard
{
    private const int SampleRate = 44100;
    private static readonly SoundMixer Mixer = new(SampleRate);
    private static AudioStream _stream;

    /// <summary>Null where there is no sound card: the game goes on in silence.</summary>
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
    private static void Fill(void* buffer, uint moments) => Mixer.Mix(new Span<float>(buffer, (int)moments * 2));
}
