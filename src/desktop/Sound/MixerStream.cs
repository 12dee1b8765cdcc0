using Raylib_cs;
using Stage;

namespace Talvo.Desktop.Sound;

/// <summary>Plays a mixer through two buffers of the audio device. One is filled while the other one is heard.</summary>
internal sealed unsafe class MixerStream
{
    /// <summary>Compensates for Raylib's attenuation of centred streams to 0.6875, with some headroom for the sum of the streams.</summary>
    private const float Volume = 0.9f / 0.6875f;

    private readonly SoundMixer _mixer;
    private readonly AudioStream _stream;
    private readonly float[] _samples;

    /// <param name="length">Seconds per buffer. A sound is heard one to two buffers after its start.</param>
    public MixerStream(SoundMixer mixer, int sampleRate, float length)
    {
        _mixer = mixer;
        var frames = (int)(length * sampleRate);
        while (!TryLoad(sampleRate, frames, out _stream))
            frames *= 2;
        _samples = new float[frames * 2];
        Raylib.SetAudioStreamVolume(_stream, Volume);
        Raylib.PlayAudioStream(_stream);
    }

    public void Fill()
    {
        while (Raylib.IsAudioStreamProcessed(_stream))
        {
            _mixer.Mix(_samples);
            fixed (float* samples = _samples)
                Raylib.UpdateAudioStream(_stream, samples, _samples.Length / 2);
        }
    }

    public void Close() => Raylib.UnloadAudioStream(_stream);

    /// <summary>
    /// Returns false if the device needs larger buffers, which would be filled up with silence. It does not tell their size, but it accepts
    /// more samples then.
    /// </summary>
    private static bool TryLoad(int sampleRate, int frames, out AudioStream stream)
    {
        Raylib.SetAudioStreamBufferSizeDefault(frames);
        stream = Raylib.LoadAudioStream((uint)sampleRate, 32, 2);
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        fixed (float* silence = new float[(frames + 1) * 2])
            for (var buffer = 0; buffer < 2; buffer++)
                Raylib.UpdateAudioStream(stream, silence, frames + 1);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (Raylib.IsAudioStreamProcessed(stream))
            return true;
        Raylib.UnloadAudioStream(stream);
        return false;
    }
}
