namespace Talvo.Art.Sounds.Music;

/// <summary>A piece of music that repeats after its last section. All lines are written in <see cref="Notation"/>.</summary>
/// <param name="Swing">Where the off-beat eighth falls, as a fraction of the beat; 0.5 is straight.</param>
internal sealed record Score(float BeatsPerMinute, float Swing, Section[] Sections);
