/*
 * Feeds clips straight into a SoundMixer and examines the samples it writes. A voice is started
 * and then given volume, pitch and pan with Set before anything is mixed, and each Mix call
 * carries on where the last one ended. At the usual rate of 1000, one output sample is one
 * millisecond.
 */
namespace Stage.Tests.Sound;

public class SoundMixerTests
{
    private const int Rate = 1000;
    private const short Loud = 16384;
    private readonly SoundMixer _mixer = new(Rate);

    /// <summary>Five periods of a 20-sample sine wave.</summary>
    private static readonly AudioClip Wave = new(
        Rate,
        1,
        [.. Enumerable.Range(0, 100).Select(i => (short)(Loud * Math.Sin(Math.Tau * i / 20)))]
    );

    [Theory]
    [InlineData(true, 1)]
    [InlineData(true, 0.7f)]
    [InlineData(false, 1)]
    public void A_loop_has_no_seam_and_anything_else_ends(bool loops, float pitch)
    {
        _mixer.Start(1, Wave, loops, 0);
        _mixer.Set(1, 1, pitch, 0);

        var heard = Mix(1000);

        // The steepest step of the wave is 0.5 * sin(18°) = 0.155, so a larger jump at the seam
        // would pass 0.16. The lower bound proves that the wave was heard.
        Assert.InRange(Steps(heard).Max(), 0.1f, 0.16f);
        Assert.Equal(loops, heard[900..].Any(sample => sample != 0));
    }

    [Fact]
    public void Stopping_and_new_volumes_never_click()
    {
        var flat = new AudioClip(Rate, 1, [.. Enumerable.Repeat(Loud, 1000)]);
        var mixer = new SoundMixer(44100);
        mixer.Start(1, flat, true, 0);
        mixer.Set(1, 1, 1, 0);
        var heard = new List<float>(Mix(1000, mixer));
        mixer.Set(1, 0.2f, 1, 0);
        heard.AddRange(Mix(1000, mixer));
        mixer.Stop(1);
        heard.AddRange(Mix(1000, mixer));

        // Under this limit the fall from 0.5 to 0.1 takes at least 40 samples. The clip lasts
        // 44100 output samples, so its end plays no part in the 3000 mixed here.
        Assert.InRange(Steps(heard).Max(), 0, 0.01f);
        Assert.Equal(0, heard[^1], 0.001f);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(30, 1)]
    [InlineData(50, 2)]
    public void Copies_of_a_clip_that_start_together_sound_like_one(int interval, int audibleCopies)
    {
        var steady = new AudioClip(Rate, 1, [.. Enumerable.Repeat((short)1000, 200)]);
        _mixer.Start(1, steady, false, 0);
        _mixer.Set(1, 1, 1, 0);
        Mix(interval);
        _mixer.Start(2, steady, false, 0);
        _mixer.Set(2, 1, 1, 0);

        // The level of a flat clip counts its copies: one gives 1000 / 32768 = 0.031, two give
        // 0.061. Copies 30 ms apart still merge, copies 50 ms apart do not.
        Assert.Equal(audibleCopies * 1000 / 32768f, Mix(10)[^1], 0.001f);
    }

    [Fact]
    public void A_clip_replaces_its_muted_copy()
    {
        _mixer.Start(1, Wave, false, 0);
        _mixer.Set(1, 0, 1, 0);
        // Merging close copies must not let a silent first one suppress an audible second.
        _mixer.Start(2, Wave, false, 0);
        _mixer.Set(2, 1, 1, 0);

        Assert.Contains(Mix(20), sample => sample != 0);
    }

    [Fact]
    public void A_sound_that_is_stopped_at_once_is_never_heard()
    {
        // Sample 5 is the crest of the wave, so even one leaked sample would show.
        _mixer.Start(1, Wave, false, 5);
        _mixer.Set(1, 1, 1, 0);
        _mixer.Stop(1);

        Assert.All(Mix(20), sample => Assert.Equal(0, sample));
    }

    /// <summary>Clips longer than ten seconds are not cached.</summary>
    [Fact]
    public void A_clip_that_has_to_be_read_first_plays_from_its_beginning()
    {
        var click = new AudioClip(Rate, 1, [Loud, .. new short[11 * Rate]]);
        _mixer.Start(1, (AudioClip)new ObjectCloner().CopyAsset(click), false, 0);
        _mixer.Set(1, 1, 1, 0);

        // Only the first sample is not zero, so a position that moved on during the reading would
        // miss it.
        Assert.True(SpinWait.SpinUntil(() => Mix(1)[0] > 0, TimeSpan.FromSeconds(10)));
    }

    [Fact]
    public void A_sound_to_the_right_is_silent_on_the_left()
    {
        _mixer.Start(1, Wave, true, 5);
        _mixer.Set(1, 1, 1, 1);
        var samples = new float[2];
        _mixer.Mix(samples);

        Assert.Equal(0, samples[0]);
        Assert.InRange(samples[1], 0.4f, 0.5f);
    }

    private static IEnumerable<float> Steps(IReadOnlyList<float> heard) => heard.Zip(heard.Skip(1), (a, b) => MathF.Abs(b - a));

    private float[] Mix(int count) => Mix(count, _mixer);

    /// <summary>Returns the left channel.</summary>
    private static float[] Mix(int count, SoundMixer mixer)
    {
        // The mixer writes stereo pairs, left at even indices and right at odd ones.
        var samples = new float[2 * count];
        mixer.Mix(samples);
        return [.. samples.Where((_, i) => i % 2 == 0)];
    }
}
