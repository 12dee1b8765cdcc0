using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Uncompressed 16-bit audio. The samples of music and other long clips are in memory only while they play.</summary>
public sealed class AudioClip : StageObject, IBinaryAsset
{
    /// <summary>Maximum length in seconds of clips that stay in memory. Longer ones are read from their bundle when they play.</summary>
    private const float MaxCachedLength = 10;

    private Func<byte[]> _readData = () => [];

    private byte[]? _data;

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

    /// <summary>Returns the interleaved 16-bit samples of all channels. They are read on the thread pool if they are not cached.</summary>
    internal Task<byte[]> LoadData() => _data != null ? Task.FromResult(_data) : Task.Run(ReadData);

    byte[] IBinaryAsset.ToBytes() => _data ?? ReadData();

    void IBinaryAsset.ReadFrom(Func<byte[]> read)
    {
        _readData = read;
        if (Length <= MaxCachedLength)
            _data = ReadData();
    }

    /// <exception cref="InvalidDataException">The data does not fit the clip's length.</exception>
    private byte[] ReadData()
    {
        var data = _readData();
        if (Channels is not (1 or 2) || data.Length != (long)Samples * Channels * sizeof(short))
            throw new InvalidDataException($"The sound '{Name}' has {data.Length} bytes for {Samples} samples of {Channels} channels.");
        return data;
    }
}
