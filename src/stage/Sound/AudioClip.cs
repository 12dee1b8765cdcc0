using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Uncompressed 16-bit audio.</summary>
public sealed class AudioClip : StageObject, IBinaryAsset
{
    private byte[] _data = [];

    public AudioClip() { }

    /// <param name="data">Interleaved samples of all channels.</param>
    internal AudioClip(int sampleRate, int channels, short[] data)
    {
        SampleRate = sampleRate;
        Channels = channels;
        Samples = data.Length / channels;
        _data = MemoryMarshal.AsBytes(data.AsSpan()).ToArray();
    }

    /// <summary>In seconds.</summary>
    public float Length => SampleRate > 0 ? (float)Samples / SampleRate : 0;

    [field: Authored]
    public int SampleRate { get; }

    /// <summary>Number of samples per channel.</summary>
    [field: Authored]
    public int Samples { get; }

    /// <summary>1 or 2.</summary>
    [field: Authored]
    internal int Channels { get; } = 1;

    internal ReadOnlySpan<short> Data => MemoryMarshal.Cast<byte, short>(_data);

    byte[] IBinaryAsset.ToBytes() => _data;

    void IBinaryAsset.ReadFrom(byte[] bytes, Func<byte[]> readAgain)
    {
        if (Channels is not (1 or 2) || bytes.Length != (long)Samples * Channels * sizeof(short))
            throw new InvalidDataException($"The sound '{Name}' has {bytes.Length} bytes for {Samples} samples of {Channels} channels.");
        _data = bytes;
    }
}
