/*
 * Checks the music both as recorded sound and as written notes. Recordings are tested for their
 * length, a clean loop and even loudness on a mono speaker. The scores are parsed with Notation
 * and Chord, and their sections are tested for a quiet start, equal lengths, dissonance and
 * parallel octaves. Parts that play chords are left out where melodic lines are compared.
 */
using System.Runtime.InteropServices;
using Stage;
using Talvo.Art.Sounds;
using Talvo.Art.Sounds.Music;

namespace Talvo.Art.Tests;

public class MusicTests
{
    /// <summary>
    /// Every value of MusicPiece needs an entry, because Pieces lists them all and the tests look
    /// each one up here.
    /// </summary>
    private static readonly Dictionary<MusicPiece, Score> Scores = new()
    {
        [MusicPiece.Hideout] = Hideout.Score,
        [MusicPiece.Chase] = Chase.Score,
        [MusicPiece.Rooftops] = Rooftops.Score,
    };

    public static TheoryData<MusicPiece> Pieces => [.. Enum.GetValues<MusicPiece>()];

    [Theory]
    [MemberData(nameof(Pieces))]
    public void A_piece_repeats_after_at_least_90_seconds_without_a_click(MusicPiece piece)
    {
        var clip = Soundtrack.Record(piece);

        Assert.InRange(clip.Length, 90, 100);
        var data = MemoryMarshal.Cast<byte, short>(((IBinaryAsset)clip).ToBytes()).ToArray();
        // The samples alternate between left and right, so the left channel has the even indices.
        var left = Enumerable.Range(0, clip.Samples).Select(i => (int)data[2 * i]).ToArray();
        var steps = left.Zip(left.Skip(1), (a, b) => Math.Abs(b - a)).Order().ToArray();
        // When the piece repeats, the last sample is followed by the first. That jump may not
        // exceed the 99th percentile of the jumps between neighbouring samples, so it does not
        // stand out as a click.
        Assert.InRange(Math.Abs(left[0] - left[^1]), 0, steps[steps.Length * 99 / 100]);
    }

    /// <summary>The previous music fades out during the first 1.5 seconds, and its notes could clash with the new ones.</summary>
    [Theory]
    [MemberData(nameof(Pieces))]
    public void A_piece_starts_with_drums_alone(MusicPiece piece)
    {
        var score = Scores[piece];
        // A first section without any notes counts as if one started at beat 4, since Min would
        // throw on an empty sequence.
        var firstNote = score
            .Sections[0]
            .Parts.SelectMany(part => Notation.Parse(part.Line))
            .Select(note => note.Start)
            .DefaultIfEmpty(4)
            .Min();

        // Converts beats to seconds: at 120 beats per minute, beat 4 comes after 2 seconds.
        Assert.InRange(firstNote * 60 / score.BeatsPerMinute, 1.5f, 3);
    }

    [Theory]
    [MemberData(nameof(Pieces))]
    public void All_parts_of_a_section_have_the_same_length(MusicPiece piece) =>
        Assert.All(
            Scores[piece].Sections,
            section =>
                Assert.All(section.Parts.Where(part => !part.PlaysChords), part => Assert.Equal(BarsOf(section.Chords), BarsOf(part.Line)))
        );

    [Theory]
    [MemberData(nameof(Pieces))]
    public void On_strong_beats_no_note_outside_the_chord_is_a_semitone_from_it_or_from_another_note(MusicPiece piece)
    {
        foreach (var section in Scores[piece].Sections)
        {
            var chords = Notation.Parse(section.Chords);
            var notes = section.Parts.Where(part => !part.PlaysChords).SelectMany(part => Notation.Parse(part.Line)).ToArray();
            // Every second beat counts as strong, starting with the first.
            for (var beat = 0; beat < section.Beats; beat += 2)
            {
                // Takes all notes that sound at this beat, including those that began earlier. A
                // note that ends exactly here no longer counts. Cutting off the last character
                // removes the octave, so F#3 becomes F#.
                var melody = notes
                    .Where(note => note.Start <= beat && beat < note.End)
                    .Select(note => Notation.PitchClassOf(note.Symbol[..^1]));
                // The chord in force is the last one that started at or before this beat, which
                // relies on the chords being in order of time.
                var chord = Chord.TonesOf(chords.Last(chord => chord.Start <= beat).Symbol);
                var tones = chord.Union(melody).ToArray();
                // Pitch classes wrap around after 12, so adding 1 or 11 gives the semitone above
                // or below. Over Em (E, G, B), a C fails because B is next to it, while an A
                // passes. Chord tones themselves are not tested, so a chord may contain a
                // semitone.
                Assert.DoesNotContain(melody.Except(chord), note => tones.Contains((note + 1) % 12) || tones.Contains((note + 11) % 12));
            }
        }
    }

    /// <summary>Two parts that follow each other in octaves sound like one.</summary>
    [Theory]
    [MemberData(nameof(Pieces))]
    public void No_two_parts_play_in_octaves_for_more_than_three_beats(MusicPiece piece)
    {
        foreach (var section in Scores[piece].Sections)
        {
            // Keyed by start, so a line may not have two notes that start together; ToDictionary
            // would throw.
            var lines = section
                .Parts.Where(part => !part.PlaysChords)
                .Select(part => Notation.Parse(part.Line).ToDictionary(note => note.Start, note => Notation.KeyOf(note.Symbol)))
                .ToArray();
            // All ordered pairs are tried, and only the one with the higher line first can count.
            // A line paired with itself never does, because high must exceed low.
            foreach (var upper in lines)
            foreach (var lower in lines)
            {
                var octaves = 0;
                for (var beat = 0; beat < section.Beats; beat++)
                {
                    // Both lines must start a note on this very beat, one or more whole octaves
                    // apart. Held notes interrupt the run.
                    var isOctave =
                        upper.TryGetValue(beat, out var high)
                        && lower.TryGetValue(beat, out var low)
                        && high > low
                        && (high - low) % 12 == 0;
                    // Counts consecutive beats only; the fourth in a row fails.
                    octaves = isOctave ? octaves + 1 : 0;
                    Assert.InRange(octaves, 0, 3);
                }
            }
        }
    }

    /// <summary>
    /// The notes are sought from F#3 upwards, so the E of Em becomes E4 because E3 would be too
    /// low. Em is a triad and keeps its root, whereas Am7 comes without its A and F#m7b5 without
    /// its F#. The order in which the voicing lists its notes does not matter.
    /// </summary>
    [Theory]
    [InlineData("Em", "G3 B3 E4")]
    [InlineData("Am7", "G3 C4 E4")]
    [InlineData("F#m7b5", "A3 C4 E4")]
    public void A_chord_is_played_in_one_octave_and_leaves_the_root_of_a_seventh_chord_to_the_bass(string chord, string notes) =>
        Assert.Equal(notes.Split(' ').Select(Notation.KeyOf), Chord.VoicingOf(chord, lowest: "F#3").Order());

    [Fact]
    public void On_a_mono_speaker_all_notes_of_a_wide_instrument_are_about_equally_loud()
    {
        // The width is what is under test: differences between left and right can cancel out when
        // a mono speaker adds them.
        var sine = new Instrument(0.5f, Timbres.Percussive((1, 1, 10))) { Width = 0.5f };
        var melody = new Part(sine, "A3 . E3 . | G3 . D3 . | A3 . E3 . | G3 . D3 .");
        var samples = MemoryMarshal.Cast<byte, short>(
            Band.Play(new(120, 0.5f, [new("Em | Em | Em | Em", [new()], 1, melody)])).Master(-20)
        );

        // The notes start one second apart.
        var levels = new double[8];
        for (var note = 0; note < levels.Length; note++)
        for (var i = 0; i < AudioTrack.SampleRate / 5; i++)
        {
            // Measures the first fifth of a second of each note. Each frame has two samples, hence
            // the factor 2.
            var frame = 2 * (note * AudioTrack.SampleRate + i);
            levels[note] += Math.Pow(samples[frame] + samples[frame + 1], 2);
        }
        // The root turns the ratio of energies into one of amplitudes. The loudest note may have
        // 1.5 times the amplitude of the quietest, about 3.5 dB.
        Assert.InRange(Math.Sqrt(levels.Max() / levels.Min()), 1, 1.5);
    }

    /// <summary>
    /// Bars are separated, not ended, by a bar line: "Em | Em" has two.
    /// </summary>
    private static int BarsOf(string line) => line.Split('|').Length;
}
