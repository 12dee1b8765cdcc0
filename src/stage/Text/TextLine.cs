namespace Stage;

/// <summary>A line of a text: its marks, and its width in ems without the spaces at its end.</summary>
internal readonly record struct TextLine(int Start, int End, float Width);
