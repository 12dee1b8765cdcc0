namespace Talvo.Art.Sounds.Music;

/// <summary>One bar of drums: "x" is a stroke, "X" an accent, "o" a soft stroke.</summary>
internal sealed record Groove(params (Drum Drum, string Strokes)[] Lines);
