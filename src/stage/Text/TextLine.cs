namespace Stage;

/// <summary>A line's range of elements, and its width in ems without trailing spaces.</summary>
internal readonly record struct TextLine(int Start, int End, float Width);
