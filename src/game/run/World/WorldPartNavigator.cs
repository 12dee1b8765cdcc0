using Korvat.Logging;

namespace Talvo.Track;

/// <summary>Walks through one stretch of track. Its loop never runs out by itself.</summary>
public class WorldPartNavigator
{
    public WorldPartNavigator(WorldPart worldPart)
    {
        WorldPart = worldPart;
        Reset();
    }

    public WorldPart WorldPart { get; set; }
    public SegmentPosition Position { get; set; }

    /// <summary>Null where the part has nothing.</summary>
    public SegmentProvider? CurrentProvider => WorldPart.GetProviderAt(Position);

    /// <summary>Goes to the first place that there is.</summary>
    public void Reset()
    {
        foreach (var sequence in Enum.GetValues<WorldPartSequence>())
            if (SetPosition(new(sequence, 0)))
                return;
    }

    /// <summary>False, and it stays where it is, for a place that the part does not have.</summary>
    public bool SetPosition(SegmentPosition position)
    {
        if (!WorldPart.IsValidPosition(position))
            return false;
        Position = position;
        return true;
    }

    /// <summary>False when the part is over.</summary>
    public bool Next()
    {
        Position++;
        if (!GetNextValidPosition(Position.Sequence, Position.Index, out var next))
            return false;
        Position = next;
        Log.Debug("Next Segment is: {0} index: {1}", next.Sequence, next.Index);
        return true;
    }

    /// <summary>The given place; behind the end of the start or of the loop, that where the part goes on.</summary>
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
