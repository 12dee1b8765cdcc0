using System.Runtime.InteropServices;

namespace Talvo.Art.Sounds.Music;

/// <summary>Renders the music of the game.</summary>
public static class Soundtrack
{
    /// <summary>Lower than <see cref="AudioTrack.SampleRate"/> to save memory, of which music needs more than all other sounds.</summary>
    private const int SampleRate = 32000;

    public static AudioClip Record(MusicPiece piece) =>
        piece switch
        {
            // Each lambda refers to a single score, so that a change to one piece does not invalidate the cache entries of the others.
            MusicPiece.Hideout => Record(piece, () => Master(Hideout.Score)),
            MusicPiece.Chase => Record(piece, () => Master(Chase.Score)),
            MusicPiece.Rooftops => Record(piece, () => Master(Rooftops.Score)),
            _ => throw new ArgumentOutOfRangeException(nameof(piece), piece, "This piece has no score."),
        };

    private static AudioClip Record(MusicPiece piece, Func<byte[]> make)
    {
        var samples = MemoryMarshal.Cast<byte, short>(ArtCache.Get($"music/{piece}", make)).ToArray();
        return new AudioClip(SampleRate, 2, samples) { Name = $"{piece}" };
    }

    private static byte[] Master(Score score)
    {
        var samples = MemoryMarshal.Cast<byte, short>(Band.Play(score).HighPass(30).Master(Loudness.Music));
        return MemoryMarshal.AsBytes<short>(Resample(samples)).ToArray();
    }

    /// <summary>Resamples a stereo loop with linear interpolation.</summary>
    private static short[] Resample(ReadOnlySpan<short> loop)
    {
        var frames = loop.Length / 2;
        var resampled = new short[(int)((long)frames * SampleRate / AudioTrack.SampleRate) * 2];
        for (var i = 0; i < resampled.Length; i++)
        {
            var position = (double)(i / 2) * loop.Length / resampled.Length;
            var (before, channel) = ((int)position, i % 2);
            var after = (before + 1) % frames;
            resampled[i] = (short)double.Lerp(loop[2 * before + channel], loop[2 * after + channel], position - before);
        }
        return resampled;
    }
}
