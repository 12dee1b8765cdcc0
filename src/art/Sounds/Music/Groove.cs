namespace Talvo.Art.Sounds.Music;

/// <summary>A drum pattern of one bar: "x" is a hit, "X" an accented hit, and "o" a soft hit.</summary>
internal sealed record Groove(params (Drum Drum, string Strokes)[] Lines);
