/*
 * Checks synthesized sounds by analysing their samples. Every GameSound is tested either as an
 * effect, which must start at once and end in silence, or as a loop, whose end must lead back into
 * its start. Coin sounds and voice calls must also meet the one-shot rules, and their pitch is
 * measured. Most checks look at the left channel only, scaled to the range from -1 to 1.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Stage;
using Talvo.Art.Sounds;

namespace Talvo.Art.Tests;

public class SoundTests
{
    /// <summary>
    /// Any sound missing from this list is tested as an effect, so a new looping sound has to be
    /// added here.
    /// </summary>
    private static readonly GameSound[] Looping =
    [
        GameSound.LagoonAmbience,
        GameSound.CapitalAmbience,
        GameSound.JungleAmbience,
        GameSound.TunnelAmbience,
        GameSound.Flames,
        GameSound.Suction,
        GameSound.Magnet,
        GameSound.Wind,
        GameSound.Rockets,
        GameSound.Engine,
    ];

    public static TheoryData<GameSound> Effects => [.. Enum.GetValues<GameSound>().Except(Looping)];
    public static TheoryData<GameSound> Loops => [.. Looping];

    [Theory]
    [MemberData(nameof(Effects))]
    public void An_effect_starts_immediately_and_ends_in_silence(GameSound sound) => AssertOneShot(SoundSynthesizer.Make(sound));

    [Fact]
    public void The_coin_sounds_climb_a_pentatonic_scale()
    {
        var clips = SoundSynthesizer.CoinScale.Select(SoundSynthesizer.MakeCoin).ToArray();
        // At 44,100 samples per second, this is the stretch from 0.15 to 0.25 seconds, after the
        // start of the sound.
        var pitches = Array.ConvertAll(clips, clip => Pitch(Left(clip)[6615..11025], lowest: 700, highest: 2800));

        // Twelve times the binary logarithm of a frequency ratio is the distance in semitones: a
        // ratio of 1.5 gives 7.02, rounded to 7. The steps of one percent in Pitch are about 0.17
        // semitones, small enough for the rounding to absorb.
        Assert.Equal([0, 2, 5, 7, 9, 12, 14, 17, 19], pitches.Select(pitch => (int)MathF.Round(12 * MathF.Log2(pitch / pitches[0]))));
        Assert.All(clips, AssertOneShot);
    }

    [Fact]
    public void Calls_are_short_and_each_voice_has_its_own_register()
    {
        Voice[] voices = [Voice.Bass, Voice.Tenor, Voice.Alto];
        foreach (var voice in voices)
        foreach (var call in Enum.GetValues<VoiceCall>())
        {
            var clip = SoundSynthesizer.MakeCall(voice, call);
            AssertOneShot(clip);
            Assert.InRange(clip.Samples / (float)clip.SampleRate, 0.3f, 1);
        }
        // Measures the first 0.1 seconds of the call. The upper limit of 1.8 times the voice's
        // pitch keeps out the first overtone, at twice the pitch, which could be stronger than the
        // fundamental.
        var hums = voices.Select(voice =>
            Pitch(Left(SoundSynthesizer.MakeCall(voice, VoiceCall.Ready))[..4410], lowest: 80, highest: 1.8f * voice.Pitch)
        );
        Assert.All(hums.Zip(voices), hum => Assert.InRange(hum.First / hum.Second.Pitch, 0.95f, 1.05f));
    }

    /// <summary>
    /// The loudness of a stereo sine wave of 1 kHz is its peak level. The short wave would clip if its peaks were not limited.
    /// </summary>
    [Theory]
    [InlineData(1, -20, 0.1f)]
    [InlineData(0.022f, -12, 0.95f)]
    public void A_mastered_sound_has_its_loudness_without_clipping(float seconds, float loudness, float peak)
    {
        var track = new AudioTrack(1).Add(0, seconds, 0.01f, at => MathF.Sin(MathF.Tau * 1000 * at));
        var samples = MemoryMarshal.Cast<byte, short>(track.Master(loudness)).ToArray();
        var left = samples.Where((_, i) => i % 2 == 0).Select(sample => sample / 32768f).ToArray();

        // For the long wave, -20 dB means a peak of 10^(-20/20) = 0.1. The short one ends at the
        // limit of 0.95 instead of the 10^(-12/20) = 0.25 that a long wave would have.
        Assert.Equal(peak, left.Max(), 0.01f);
        Assert.Equal(loudness, Loudness.Of(left, left), 0.2f);
    }

    [Theory]
    [MemberData(nameof(Loops))]
    public void A_looping_sound_has_no_audible_seam(GameSound sound)
    {
        var samples = Left(SoundSynthesizer.Make(sound));

        Assert.InRange(samples.Max(MathF.Abs), 0.1f, 0.95f);
        // An average away from zero would be a constant offset in the signal.
        Assert.InRange(samples.Average(), -0.001f, 0.001f);
        var steps = samples.Zip(samples.Skip(1), (a, b) => MathF.Abs(b - a)).ToArray();
        // The jump from the last sample back to the first is compared with the steps just before
        // the end, not with the largest in the clip, because a click stands out against what
        // surrounds it.
        Assert.InRange(MathF.Abs(samples[0] - samples[^1]), 0, steps[^100..].Max());
        // The last tenth of a second must keep at least 5 % of the overall level, so a loop that
        // fades to silence fails, and it may not be more than twice as loud.
        Assert.InRange(Rms(samples[^4410..]) / Rms(samples), 0.05f, 2);
    }

    private static void AssertOneShot(AudioClip clip)
    {
        var samples = Left(clip);
        var peak = samples.Max(MathF.Abs);

        Assert.InRange(peak, 0.1f, 0.95f);
        // The sound must exceed a tenth of its peak within 20 milliseconds, which is 882 samples
        // at 44,100 per second.
        Assert.InRange(Array.FindIndex(samples, sample => MathF.Abs(sample) > peak / 10), 0, 0.02f * clip.SampleRate);
        // The last 20 samples must have faded to 1/500 of the peak, so that the sound does not
        // break off with a click.
        Assert.All(samples[^20..], sample => Assert.InRange(sample, -peak / 500, peak / 500));
    }

    /// <summary>The strongest frequency in a range, found in steps of one percent.</summary>
    private static float Pitch(float[] samples, float lowest, float highest)
    {
        // The 200 steps reach up to 1.01^199, about 7.2 times the lowest frequency, unless the
        // highest one comes first.
        var candidates = Enumerable.Range(0, 200).Select(step => lowest * MathF.Pow(1.01f, step)).TakeWhile(pitch => pitch < highest);
        return candidates.MaxBy(pitch =>
        {
            // Sums the samples while turning them at the candidate frequency. They add up if the
            // sound contains that frequency, whatever its phase, and cancel out otherwise. The
            // samples must have a rate of 44,100 per second.
            var sum = Complex.Zero;
            for (var i = 0; i < samples.Length; i++)
                sum += Complex.FromPolarCoordinates(samples[i], Math.Tau * pitch * i / 44100);
            return sum.Magnitude;
        });
    }

    private static float Rms(float[] samples) => MathF.Sqrt(samples.Average(sample => sample * sample));

    private static float[] Left(AudioClip clip)
    {
        var data = MemoryMarshal.Cast<byte, short>(((IBinaryAsset)clip).ToBytes());
        var samples = new float[clip.Samples];
        // Channels alternate in the data, so stepping by their number picks the first one, for
        // mono clips too.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = data[i * clip.Channels] / 32768f;
        return samples;
    }
}
