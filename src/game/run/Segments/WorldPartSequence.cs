namespace Talvo.Track;

/// <summary>A stretch of track begins with its start, repeats its loop, and goes through its end when it is left.</summary>
public enum WorldPartSequence
{
    Start = 0,
    Loop = 1,
    End = 2,
}
