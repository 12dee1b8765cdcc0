namespace Talvo.Track;

/// <summary>The lanes of a road from left to right, combinable as flags.</summary>
[Flags]
public enum Lane
{
    Left2 = 1,
    Left1 = 2,
    Middle = 4,
    Right1 = 8,
    Right2 = 16,
}
