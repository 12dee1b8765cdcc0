namespace Talvo.Art.Sounds.Music;

/// <param name="Chords">The chord progression, which also determines the length of the section.</param>
/// <param name="Drums">One drum pattern per bar, repeated until the section ends.</param>
/// <param name="Dynamics">Volume factor of all instruments and drums.</param>
internal sealed record Section(string Chords, Groove[] Drums, float Dynamics, params Part[] Parts)
{
    public float Beats => Notation.Parse(Chords)[^1].End;
}
