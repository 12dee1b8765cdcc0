namespace Talvo.Track;

/// <summary>A world part plays its start sequence, repeats its loop, and plays its end sequence when it is left.</summary>
public enum WorldPartSequence
{
    Start = 0,
    Loop = 1,
    End = 2,
}
