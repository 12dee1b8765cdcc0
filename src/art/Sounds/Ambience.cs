/*
 * Composes each environment's sound as one chain on a looping AudioTrack: noise beds first, then
 * scattered events, then effects. The order matters, because a filter or reverb processes
 * everything mixed in before it and nothing added later. Scatter picks the start times and calls
 * an event method, which draws its own variations from the same generator and adds its sounds to
 * the track. Sounds that run past the end wrap to the start. Fixed seeds make the event times and
 * variations repeatable.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <summary>Ambient loops of the environments: a constant noise bed with occasional events.</summary>
internal static class Ambience
{
    /// <summary>
    /// The slow modulations complete whole cycles in this time, with periods of 6, 8 and 12
    /// seconds. A length that breaks this, such as 20, would make them jump where the loop
    /// restarts.
    /// </summary>
    private const float Length = 24;

    /// <summary>Lapping water, distant gulls and a church bell.</summary>
    public static AudioTrack Lagoon() =>
        new AudioTrack(Length, loops: true)
            .Add(0, 0.25f, Hiss(Length, 61).LowPass(260))
            .Scatter(34, 62, (random, track, at) => track.Add(at, random.Between(0.8f, 2.4f), Wave(random)))
            .Scatter(16, 63, (random, track, at) => track.Add(at, 0.1f, 0.12f, Drop(random), random.Between(-1, 1)))
            .Scatter(4, 64, Gull)
            .Scatter(1, 65, Bell)
            .HighPass(60)
            .Reverb(0.4f, 1.8f);

    /// <summary>Light traffic and sparrows.</summary>
    public static AudioTrack Capital() =>
        new AudioTrack(Length, loops: true)
            .Add(0, 0.45f, Hiss(Length, 71).LowPass(150))
            .Add(0, 0.08f, Hiss(Length, 72).BandPass(_ => 600))
            .Scatter(7, 73, Car)
            .Scatter(2, 74, Horn)
            .Scatter(5, 75, Sparrow)
            .HighPass(60)
            .Reverb(0.35f, 1.4f);

    /// <summary>Leaves in the wind, insects, birds and a frog.</summary>
    public static AudioTrack Jungle() =>
        new AudioTrack(Length, loops: true)
            .Add(0, 0.14f, Hiss(Length, 81).BandPass(at => 1000 + 250 * MathF.Sin(MathF.Tau * at / 8)))
            .Add(0, 0.07f, new AudioTrack(Length, loops: true).Add(0, Length, 1, Cicadas(82)).HighPass(5200))
            .Scatter(9, 83, Cricket)
            .Scatter(6, 84, Songbird)
            .Scatter(3, 85, Frog)
            .Reverb(0.45f, 2.2f);

    /// <summary>A low rumble, a hollow draught and dripping water with a long echo.</summary>
    public static AudioTrack Tunnel() =>
        new AudioTrack(Length, loops: true)
            .Add(0, 0.6f, Hiss(Length, 91).LowPass(110))
            .Add(0, 0.12f, Hiss(Length, 92).BandPass(at => 320 + 70 * MathF.Sin(MathF.Tau * at / 6)))
            .Scatter(30, 93, (random, track, at) => track.Add(at, 0.1f, 0.16f, Drop(random), random.Between(-1, 1)))
            .HighPass(40)
            .Reverb(0.9f, 3);

    /// <summary>
    /// The noise is filtered in a short track of its own, so the time given to the filter counts
    /// from the start of the wave. The centre falls in a straight line: a pitch of 600 ends near
    /// 180 Hz after 0.7 seconds.
    /// </summary>
    private static AudioTrack Wave(Random random)
    {
        var (pitch, seed) = (random.Between(350, 900), random.Next());
        return Track(0.7f, Noise(seed).Swelling(0.2f, 0.48f)).BandPass(at => pitch * (1 - at));
    }

    private static Func<float, float> Drop(Random random) =>
        Glide(random.Between(350, 500), random.Between(700, 1000), 0.06f).Struck(0.09f);

    private static void Gull(Random random, AudioTrack track, float at)
    {
        // Drawn once for all three cries, so that they seem to come from one bird in one place.
        var (pitch, side) = (random.Between(1250, 1600), random.Between(-1, 1));
        for (var cry = 0; cry < 3; cry++)
            track.Add(at + cry * 0.42f, 0.34f, 0.07f, Glide(pitch, pitch * 0.72f, 0.3f).Swelling(0.06f, 0.27f), side);
    }

    /// <summary>
    /// The random parameter is not needed here but is part of the signature Scatter expects.
    /// Strokes follow every 2.1 seconds and last 4, so each rings into the next; the last one ends
    /// 10.3 seconds after the start and may wrap around the loop.
    /// </summary>
    private static void Bell(Random random, AudioTrack track, float at)
    {
        for (var stroke = 0; stroke < 4; stroke++)
            foreach (var (pitch, volume) in ((float, float)[])[(294, 0.05f), (588, 0.025f), (703, 0.03f), (1180, 0.016f)])
                track.Add(at + stroke * 2.1f, 4, volume, Tone(pitch).Struck(4), 0.4f);
    }

    /// <summary>A car that pans from one side to the other.</summary>
    private static void Car(Random random, AudioTrack track, float at)
    {
        // Next(2) is 0 or 1, so the side becomes -1 or 1.
        var (side, volume, pitch) = (random.Next(2) * 2 - 1, random.Between(0.8f, 2), random.Between(350, 600));
        // The pan of a single sound is fixed, so the movement comes from two overlapping sounds on
        // opposite sides, the second 0.9 seconds later. Each has its own noise seed.
        track.Add(at, 2.4f, volume, Pass(random.Next()), side * 0.7f).Add(at + 0.9f, 2.4f, volume, Pass(random.Next()), side * -0.7f);

        // The returned function holds filter state, so it serves one sound only and must be called
        // with its samples in order. That is why each Add gets a fresh Pass. The centre sinks over
        // time: a pitch of 500 goes from 650 Hz to 410 Hz in 2.4 seconds.
        Func<float, float> Pass(int seed)
        {
            var tyres = Filters.BandPass(since => pitch * (1.3f - since * 0.2f));
            var hiss = Noise(seed).Swelling(1.1f, 1.3f);
            return since => tyres(hiss(since), since);
        }
    }

    private static void Horn(Random random, AudioTrack track, float at)
    {
        var (pitch, side) = (random.Between(330, 420), random.Between(-0.8f, 0.8f));
        // A factor of 1.26 is about four semitones, a major third.
        foreach (var key in (float[])[pitch, pitch * 1.26f])
            track.Add(at, 0.45f, 0.04f, Tone(key, 0.6f, 0.5f, 0.3f).Swelling(0.05f, 0.4f), side);
    }

    private static void Sparrow(Random random, AudioTrack track, float at)
    {
        var side = random.Between(-1, 1);
        for (var chirp = 0; chirp < 4; chirp++)
        {
            // Unlike the side, the pitch is drawn anew for each chirp.
            var pitch = random.Between(3600, 4600);
            track.Add(at + chirp * 0.16f, 0.07f, 0.07f, Glide(pitch, pitch * 1.25f, 0.05f).Swelling(0.02f, 0.05f), side);
        }
    }

    private static Func<float, float> Cicadas(int seed)
    {
        var hiss = Noise(seed);
        // Both factors stay positive, so they change only the loudness: a flutter 13 times a
        // second between 0.2 and 1, and a slow swell between 0.4 and 1.
        return at => hiss(at) * (0.6f + 0.4f * MathF.Sin(MathF.Tau * 13 * at)) * (0.7f + 0.3f * MathF.Sin(MathF.Tau * at / 12));
    }

    private static void Cricket(Random random, AudioTrack track, float at)
    {
        // One pitch and side for the whole burst of nine chirps, which takes 0.65 seconds.
        var (pitch, side) = (random.Between(3900, 4400), random.Between(-1, 1));
        for (var chirp = 0; chirp < 9; chirp++)
            track.Add(at + chirp * 0.075f, 0.05f, 0.035f, Tone(pitch).Swelling(0.015f, 0.035f), side);
    }

    /// <summary>The same three notes at a random pitch.</summary>
    private static void Songbird(Random random, AudioTrack track, float at)
    {
        // All notes are multiples of this pitch, so the tune keeps its intervals wherever it
        // starts.
        var (pitch, side) = (random.Between(1100, 2000), random.Between(-1, 1));
        track
            .Add(at, 0.25f, 0.09f, Glide(pitch, pitch * 1.4f, 0.2f).Swelling(0.05f, 0.2f), side)
            .Add(at + 0.3f, 0.15f, 0.07f, Glide(pitch * 1.5f, pitch * 1.3f, 0.1f).Swelling(0.03f, 0.12f), side)
            .Add(at + 0.5f, 0.5f, 0.08f, Glide(pitch * 1.2f, pitch * 0.8f, 0.45f).Swelling(0.1f, 0.4f), side);
    }

    private static void Frog(Random random, AudioTrack track, float at)
    {
        var (pitch, side) = (random.Between(150, 210), random.Between(-1, 1));
        // The spacing equals the length, so the seven pulses join into one rattling croak of 0.35
        // seconds.
        for (var croak = 0; croak < 7; croak++)
            track.Add(at + croak * 0.05f, 0.05f, 0.07f, Tone(pitch, 0.9f, 0.7f, 0.5f).Struck(0.05f), side);
    }

    /// <summary>Adds an event at a random time within each of several equal slices of the track.</summary>
    private static AudioTrack Scatter(this AudioTrack track, int times, int seed, Action<Random, AudioTrack, float> happen)
    {
        // Each call has its own generator, so changing one kind of event leaves the others where
        // they were.
        var random = new Random(seed);
        // With 4 events the slices are 6 seconds long, and the second event starts between 6 and
        // 12. The start time is drawn before the event's own values, so an event method that draws
        // more or fewer numbers shifts all of its later events.
        for (var i = 0; i < times; i++)
            happen(random, track, (i + random.NextSingle()) * Length / times);
        return track;
    }
}
