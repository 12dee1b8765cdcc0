namespace Talvo.Art.Sounds.Music;

/// <param name="Chords">They also set the length of the section.</param>
/// <param name="Drums">The patterns of consecutive bars, repeated until the section ends.</param>
/// <param name="Dynamics">A factor for the volume of all instruments and drums.</param>
internal sealed record Section(string Chords, Groove[] Drums, float Dynamics, params Part[] Parts)
{
    public float Beats => Notation.Parse(Chords)[^1].End;
}
