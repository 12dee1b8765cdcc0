using Stage;

namespace Talvo.Desktop.Sound;

/// <summary>
/// Mixes sounds on a separate thread, because a garbage collection during a callback would block the audio device. Music and ambience have
/// buffers that are longer than a collection; other sounds have short buffers for a low latency.
/// </summary>
/// <remarks>Only that thread calls the audio device, because a call never returns while the system's sound server is stuck.</remarks>
internal sealed class MixerDevice : ISoundDevice, IDisposable
{
    private const int SampleRate = 44100;
    private const float BackgroundBufferSeconds = 0.12f;
    private const float EffectBufferSeconds = 0.025f;

    /// <summary>Music and ambience have longer clips, in seconds; the loops of gadgets and cars have shorter ones.</summary>
    private const float MaxEffectLength = 10;

    /// <summary>Closing an intact device takes a fraction of this.</summary>
    private static readonly TimeSpan CloseTimeout = TimeSpan.FromSeconds(1);

    private readonly SoundMixer _background = new(SampleRate);
    private readonly SoundMixer _effects = new(SampleRate);
    private readonly Thread _thread;
    private volatile bool _isOpen;
    private volatile bool _isClosing;

    public MixerDevice()
    {
        _thread = new Thread(Run)
        {
            Name = "Sound",
            IsBackground = true,
            Priority = ThreadPriority.Highest,
        };
        _thread.Start();
    }

    public bool IsOpen => _isOpen;

    public void Start(int voice, AudioClip clip, bool loops, int from)
    {
        Stop(voice);
        (clip.Length > MaxEffectLength ? _background : _effects).Start(voice, clip, loops, from);
    }

    public void Set(int voice, float volume, float pitch, float pan)
    {
        _background.Set(voice, volume, pitch, pan);
        _effects.Set(voice, volume, pitch, pan);
    }

    public void Stop(int voice)
    {
        _background.Stop(voice);
        _effects.Stop(voice);
    }

    public void Dispose()
    {
        _isClosing = true;
        _thread.Join(CloseTimeout);
    }

    private void Run()
    {
        if (!AudioOutput.TryOpen())
            return;
        MixerStream[] streams = [new(_background, SampleRate, BackgroundBufferSeconds), new(_effects, SampleRate, EffectBufferSeconds)];
        _isOpen = true;
        while (!_isClosing)
        {
            foreach (var stream in streams)
                stream.Fill();
            Thread.Sleep(2);
        }
        foreach (var stream in streams)
            stream.Close();
        AudioOutput.Close();
    }
}
