/*
 * Synthesizes every drum sample when the kit is created and hands out a random take per hit. The
 * field initializer calls Record for each value of Drum, which layers noise and tones with the
 * help of Skin, Cymbal and Hiss. The samples stay in a dictionary, and Get only picks one.
 */
using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds.Music;

/// <summary>Synthesized drum samples. Each drum has several variants, so that repeated hits do not sound the same.</summary>
internal sealed class DrumKit
{
    private const int Takes = 3;
    /// <summary>
    /// Seeds are 100, 200 or 300 plus the value of the drum: the second take of Hat has 205. Hiss
    /// adds 50 for its other side, which stays distinct while Drum has at most 50 members.
    /// Reordering Drum changes the noise.
    /// </summary>
    private readonly Dictionary<Drum, AudioTrack[]> _drums = Enum.GetValues<Drum>()
        .ToDictionary(drum => drum, drum => Enumerable.Range(1, Takes).Select(take => Record(drum, 100 * take + (int)drum)).ToArray());

    /// <summary>
    /// Returns the stored sample itself, so callers must only read it. Each call takes one draw
    /// from the caller's generator.
    /// </summary>
    public AudioTrack Get(Drum drum, Random random) => _drums[drum][random.Next(Takes)];

    /// <summary>
    /// Runs for every member of Drum, so one without a recipe makes the creation of the kit throw.
    /// The seed matters only to recipes with noise.
    /// </summary>
    private static AudioTrack Record(Drum drum, int seed) =>
        drum switch
        {
            Drum.Kick => new AudioTrack(0.5f).Add(0, 0.5f, 0.9f, Glide(110, 52, 0.05f).Struck(0.5f)).Add(0, 0.4f, Hiss(seed, 0.02f, 1500)),
            Drum.Snare => new AudioTrack(0.25f)
                .Add(0, 0.12f, 0.5f, Glide(240, 175, 0.03f).Struck(0.12f), 0.1f)
                .Add(0, 0.8f, Hiss(seed, 0.18f, 1800)),
            Drum.SideStick => new AudioTrack(0.1f).Add(0, 0.1f, 1.2f, Tone(820, 0, 0.5f).Struck(0.05f), 0.25f),
            Drum.Brush => new AudioTrack(0.25f).Add(0, 1.1f, Hiss(seed, 0.22f, 3000)),
            Drum.Snap => new AudioTrack(0.15f).Add(0, 3.5f, Hiss(seed, 0.09f, 500).BandPass(_ => 2100)),
            Drum.Hat => new AudioTrack(0.08f).Add(0, 1.9f, Hiss(seed, 0.06f, 6000)),
            Drum.Ride => Cymbal(seed, 0.7f, 0.45f, 3800),
            Drum.Crash => Cymbal(seed, 1.8f, 0.5f, 3000),
            Drum.HighTom => Skin(190, 0.3f, 0.75f, -0.4f),
            Drum.LowTom => Skin(110, 0.4f, 0.6f, 0.4f),
            Drum.HighConga => Skin(330, 0.16f, 1, 0.55f),
            Drum.LowConga => Skin(215, 0.22f, 0.9f, 0.35f),
            Drum.Shaker => new AudioTrack(0.05f)
                .Add(0, 0.05f, 1.5f, Noise(seed).Swelling(0.015f, 0.03f), -0.6f)
                .HighPass(3500)
                .LowPass(8000),
            _ => throw new ArgumentOutOfRangeException(nameof(drum), drum, null),
        };

    /// <summary>
    /// The pitch drops from 1.25 times the frequency: the high tom glides from 237.5 to 190.
    /// </summary>
    private static AudioTrack Skin(float frequency, float length, float volume, float pan) =>
        new AudioTrack(length).Add(0, length, volume, Glide(frequency * 1.25f, frequency, 0.04f).Struck(length), pan);

    /// <summary>Noise with many quiet tones of random frequency, which sound metallic without a recognizable pitch.</summary>
    private static AudioTrack Cymbal(int seed, float length, float volume, float lowest)
    {
        var cymbal = new AudioTrack(length).Add(0, volume, Hiss(seed, length, lowest));
        var random = new Random(seed);
        for (var i = 0; i < 16; i++)
        {
            // Ranges from 0.7 to 2 times lowest, which is 2660 to 7600 for the ride. These tones
            // are added after the filters of Hiss, so they may lie below lowest.
            var frequency = lowest * (0.7f + 1.3f * random.NextSingle());
            cymbal.Add(0, length, volume * 0.06f, Tone(frequency).Struck(length * random.NextSingle()), i % 2 == 0 ? -0.7f : 0.7f);
        }
        return cymbal;
    }

    /// <summary>Decaying stereo noise.</summary>
    private static AudioTrack Hiss(int seed, float length, float lowest) =>
        new AudioTrack(length)
            .Add(0, length, 1, Noise(seed).Struck(length), -1)
            .Add(0, length, 1, Noise(seed + 50).Struck(length), 1)
            .HighPass(lowest)
            .LowPass(8000)
            .LowPass(8000);
}
