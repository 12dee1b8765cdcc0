/*
 * Mixes a score into two looping tracks and joins them at the end: one stays dry, the other
 * receives reverb. The static Play walks through the sections and keeps their start in beats. The
 * private methods place the notes, chord strokes and drum hits of a section, and SecondsAt
 * converts beats to seconds last. One random generator serves timing, volume and the choice of
 * drum samples.
 */
namespace Talvo.Art.Sounds.Music;

/// <summary>Renders a score to audio, with small random differences in timing and volume.</summary>
internal sealed class Band
{
    private const string LowestChordNote = "F#3";

    private readonly Score _score;
    private readonly DrumKit _drums = new();
    /// <summary>
    /// The fixed seed gives the same variations on each run. All draws come from one sequence, so
    /// an added note changes the variations of whatever is played after it.
    /// </summary>
    private readonly Random _random = new(1);
    private readonly AudioTrack _dry;
    private readonly AudioTrack _room;

    private Band(Score score)
    {
        _score = score;
        var seconds = score.Sections.Sum(section => section.Beats) * 60 / score.BeatsPerMinute;
        (_dry, _room) = (new(seconds, loops: true), new(seconds, loops: true));
    }

    public static AudioTrack Play(Score score)
    {
        var band = new Band(score);
        float start = 0;
        foreach (var section in score.Sections)
        {
            band.Play(section, start);
            start += section.Beats;
        }
        return band._room.Reverb(0.25f, 0.8f).Add(0, 1, band._dry);
    }

    /// <summary>
    /// Lines of notes play to their end even beyond the section, while chord strokes and drums stop
    /// after its last bar. A line should therefore have no more bars than the section.
    /// </summary>
    private void Play(Section section, float start)
    {
        foreach (var part in section.Parts)
            if (part.PlaysChords)
                PlayChords(part, section, start);
            else
                foreach (var note in Notation.Parse(part.Line))
                    Play(part.Instrument, start, note, Notation.KeyOf(note.Symbol), section.Dynamics * part.Volume);
        for (var bar = 0; bar * Notation.BeatsInBar < section.Beats; bar++)
            foreach (var (drum, strokes) in section.Drums[bar % section.Drums.Length].Lines)
                PlayDrum(drum, strokes, start + bar * Notation.BeatsInBar, section.Dynamics);
    }

    private void PlayChords(Part part, Section section, float start)
    {
        var strokes = Notation.Parse(part.Line);
        var chords = Notation.Parse(section.Chords);
        for (var bar = 0; bar * Notation.BeatsInBar < section.Beats; bar++)
            foreach (var stroke in strokes)
            {
                var at = stroke.Start + bar * Notation.BeatsInBar;
                // Last throws if no chord has begun yet, so one must start at or before the first
                // stroke.
                var chord = chords.Last(chord => chord.Start <= at);
                // A stroke ends with its chord. Over "C6 Am7", a stroke at beat 1.5 lasting 1.5
                // beats is cut to 0.5, because C6 ends at beat 2.
                var note = new Notation.Event(at, Math.Min(stroke.Length, chord.End - at), chord.Symbol);
                foreach (var key in Chord.VoicingOf(chord.Symbol, LowestChordNote))
                    Play(part.Instrument, start, note, key, section.Dynamics * part.Volume);
            }
    }

    private void Play(Instrument instrument, float start, Notation.Event note, int key, float volume)
    {
        var at = SecondsAt(start + note.Start);
        var length = SecondsAt(start + note.End) - at;
        volume *= instrument.Volume * Accent(note.Start);
        var track = instrument.HasReverb ? _room : _dry;
        track.Add(StartTime(), length + instrument.Release, volume, Sound(detuning: 0), instrument.Pan);
        // The side copy is 0.08 semitones higher and draws its own start time, so it differs from
        // the main sound.
        if (instrument.Width > 0)
            track.AddSide(StartTime(), length + instrument.Release, volume * instrument.Width, Sound(detuning: 0.08f));

        float StartTime() => at + 0.01f * _random.NextSingle();

        Func<float, float> Sound(float detuning)
        {
            var sound = instrument.Play(Tones.Key(key + detuning));
            return time => sound(time) * Fade(time);
        }

        // Falls to a quarter halfway through the release and to zero at its end. Past that the
        // square would rise again, so the sound must not be added for longer than length +
        // Release.
        float Fade(float time) => time < length ? 1 : MathF.Pow(1 - (time - length) / instrument.Release, 2);
    }

    private void PlayDrum(Drum drum, string strokes, float start, float dynamics)
    {
        foreach (var stroke in Notation.Parse(strokes))
        {
            var volume = stroke.Symbol switch
            {
                "X" => 1.4f,
                "o" => 0.5f,
                _ => 1,
            };
            var track = drum == Drum.Kick ? _dry : _room;
            track.Add(SecondsAt(start + stroke.Start), volume * dynamics * Accent(stroke.Start), _drums.Get(drum, _random));
        }
    }

    /// <summary>The volume factor of a note. Notes between the beats are softer, and all vary at random.</summary>
    private float Accent(float beat) => (beat % 1 == 0 ? 1 : 0.88f) * (0.9f + 0.2f * _random.NextSingle());

    private float SecondsAt(float beat)
    {
        var (whole, fraction) = (MathF.Floor(beat), beat % 1);
        // Maps the middle of a beat to Swing and scales each half linearly. With 0.64, beat 2.5
        // becomes 2.64 and 2.25 becomes 2.32; a swing of 0.5 changes nothing.
        var swung = fraction < 0.5f ? fraction * 2 * _score.Swing : 1 - (1 - fraction) * 2 * (1 - _score.Swing);
        return (whole + swung) * 60 / _score.BeatsPerMinute;
    }
}
