using Stage;

namespace Talvo.Desktop.Sound;

/// <summary>
/// Mixes sounds on a separate thread, because a garbage collection during a callback would block the audio device. Music and ambience have
/// buffers that are longer than a collection; other sounds have short buffers for a low latency.
/// </summary>
internal sealed class MixerDevice : ISoundDevice
{
    private const int SampleRate = 44100;
    private const float BackgroundBufferSeconds = 0.12f;
    private const float EffectBufferSeconds = 0.025f;

    /// <summary>Music and ambience have longer clips, in seconds; the loops of gadgets and cars have shorter ones.</summary>
    private const float MaxEffectLength = 10;

    private readonly SoundMixer _background = new(SampleRate);
    private readonly SoundMixer _effects = new(SampleRate);
    private readonly MixerStream[] _streams;
    private readonly Thread _thread;
    private volatile bool _isClosing;

    public MixerDevice()
    {
        _streams = [new(_background, SampleRate, BackgroundBufferSeconds), new(_effects, SampleRate, EffectBufferSeconds)];
        _thread = new Thread(Stream)
        {
            Name = "Sound",
            IsBackground = true,
            Priority = ThreadPriority.Highest,
        };
        _thread.Start();
    }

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

    public void Close()
    {
        _isClosing = true;
        _thread.Join();
        foreach (var stream in _streams)
            stream.Close();
    }

    private void Stream()
    {
        while (!_isClosing)
        {
            foreach (var stream in _streams)
                stream.Fill();
            Thread.Sleep(2);
        }
    }
}
