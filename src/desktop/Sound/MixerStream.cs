using Raylib_cs;
using Stage;

namespace Talvo.Desktop.Sound;

/// <summary>Plays the output of a mixer through two buffers, of which one is filled while the other one plays.</summary>
internal sealed unsafe class MixerStream
{
    /// <summary>
    /// Compensates for Raylib's attenuation of centred streams to 0.6875, and leaves some headroom for the sum of both streams.
    /// </summary>
    private const float Volume = 0.8f / 0.6875f;

    private readonly SoundMixer _mixer;
    private readonly AudioStream _stream;
    private readonly float[] _samples;

    /// <param name="length">Seconds per buffer. The latency is one to two buffers.</param>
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
    /// Returns false if Raylib enlarged the buffers to the minimum of the device. Updates of the requested size would then be padded with
    /// silence. Raylib does not report the actual size, but only an enlarged buffer accepts more samples than requested.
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
