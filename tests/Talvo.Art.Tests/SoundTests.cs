using Stage;
using Talvo.Art.Sounds;

namespace Talvo.Art.Tests;

public class SoundTests
{
    private static readonly GameSound[] Looping =
    [
        GameSound.MenuMusic,
        GameSound.RunMusic,
        GameSound.LagoonAmbience,
        GameSound.CapitalAmbience,
        GameSound.JungleAmbience,
        GameSound.Flames,
        GameSound.Suction,
        GameSound.Wind,
        GameSound.Rockets,
        GameSound.Engine,
    ];

    public static TheoryData<GameSound> Effects => [.. Enum.GetValues<GameSound>().Except(Looping)];
    public static TheoryData<GameSound> Loops => [.. Looping];

    [Theory]
    [MemberData(nameof(Effects))]
    public void An_effect_starts_immediately_and_ends_in_silence(GameSound sound)
    {
        var clip = SoundSynthesizer.Make(sound);
        var samples = Left(clip);
        var peak = samples.Max(MathF.Abs);

        Assert.InRange(peak, 0.2f, 0.95f);
        Assert.InRange(Array.FindIndex(samples, sample => MathF.Abs(sample) > peak / 10), 0, 0.02f * clip.SampleRate);
        Assert.All(samples[^20..], sample => Assert.InRange(sample, -peak / 500, peak / 500));
    }

    [Theory]
    [MemberData(nameof(Loops))]
    public void A_looping_sound_has_no_audible_seam(GameSound sound)
    {
        var samples = Left(SoundSynthesizer.Make(sound));

        Assert.InRange(samples.Max(MathF.Abs), 0.2f, 0.95f);
        Assert.InRange(samples.Average(), -0.001f, 0.001f);
        var steps = samples.Zip(samples.Skip(1), (a, b) => MathF.Abs(b - a)).ToArray();
        Assert.InRange(MathF.Abs(samples[0] - samples[^1]), 0, steps[^100..].Max());
        Assert.InRange(Loudness(samples[^4410..]) / Loudness(samples), 0.05f, 2);
    }

    private static float Loudness(float[] samples) => MathF.Sqrt(samples.Average(sample => sample * sample));

    private static float[] Left(AudioClip clip)
    {
        var samples = new float[clip.Samples];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = clip.Data[i * clip.Channels] / 32768f;
        return samples;
    }
}
