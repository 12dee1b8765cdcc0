using Korvat.Logging;

namespace Talvo.Track;

/// <summary>Steps through one world part. The loop sequence repeats until it is left explicitly.</summary>
public class WorldPartNavigator
{
    public WorldPartNavigator(WorldPart worldPart)
    {
        WorldPart = worldPart;
        Reset();
    }

    public WorldPart WorldPart { get; set; }
    public SegmentPosition Position { get; set; }

    /// <summary>Null if the position is out of range.</summary>
    public SegmentProvider? CurrentProvider => WorldPart.GetProviderAt(Position);

    /// <summary>Moves to the first valid position.</summary>
    public void Reset()
    {
        foreach (var sequence in Enum.GetValues<WorldPartSequence>())
            if (SetPosition(new(sequence, 0)))
                return;
    }

    /// <summary>Returns false without moving if the position is invalid.</summary>
    public bool SetPosition(SegmentPosition position)
    {
        if (!WorldPart.IsValidPosition(position))
            return false;
        Position = position;
        return true;
    }

    /// <summary>Returns false when the part has ended.</summary>
    public bool Next()
    {
        Position++;
        if (!GetNextValidPosition(Position.Sequence, Position.Index, out var next))
            return false;
        Position = next;
        Log.Debug("Next Segment is: {0} index: {1}", next.Sequence, next.Index);
        return true;
    }

    /// <summary>
    /// Returns the given position if it is valid; past the end of the start or loop sequence, returns where the part continues.
    /// </summary>
    public bool GetNextValidPosition(WorldPartSequence sequence, int index, out SegmentPosition next)
    {
        next = new(sequence, index);
        if (WorldPart.IsValidPosition(next))
            return true;
        if (sequence is not (WorldPartSequence.Start or WorldPartSequence.Loop))
            return false;
        next = new(WorldPartSequence.Loop, 0);
        if (WorldPart.IsValidPosition(next))
            return true;
        next = new(WorldPartSequence.End, 0);
        return WorldPart.IsValidPosition(next);
    }

    public bool GoToEndGroup() => SetPosition(new(WorldPartSequence.End, 0));
}
