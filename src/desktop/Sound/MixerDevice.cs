using Stage;

namespace Talvo.Desktop.Sound;

/// <summary>
/// Mixes sounds on a separate thread, because a garbage collection during a callback would block the audio device. Loops have buffers that
/// are longer than a collection; other sounds have short buffers for a low latency.
/// </summary>
internal sealed class MixerDevice : ISoundDevice
{
    private const int SampleRate = 44100;
    private const float LoopBufferSeconds = 0.12f;
    private const float EffectBufferSeconds = 0.025f;

    private readonly SoundMixer _loops = new(SampleRate);
    private readonly SoundMixer _effects = new(SampleRate);
    private readonly MixerStream[] _streams;
    private readonly Thread _thread;
    private volatile bool _isClosing;

    public MixerDevice()
    {
        _streams = [new(_loops, SampleRate, LoopBufferSeconds), new(_effects, SampleRate, EffectBufferSeconds)];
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
        (loops ? _loops : _effects).Start(voice, clip, loops, from);
    }

    public void Set(int voice, float volume, float pitch, float pan)
    {
        _loops.Set(voice, volume, pitch, pan);
        _effects.Set(voice, volume, pitch, pan);
    }

    public void Stop(int voice)
    {
        _loops.Stop(voice);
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
