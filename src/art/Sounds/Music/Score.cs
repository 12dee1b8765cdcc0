namespace Talvo.Art.Sounds.Music;

/// <summary>A looping piece of music. Its strings are written in <see cref="Notation"/>.</summary>
/// <param name="Swing">Position of the second eighth note within a beat, as a fraction of the beat. 0.5 means no swing.</param>
internal sealed record Score(float BeatsPerMinute, float Swing, Section[] Sections);
