namespace Talvo.Track;

/// <summary>
/// The parts of one world part type. Each switch to the type plays one part: the start parts first, then the loop parts in rotation.
/// </summary>
public interface LevelPartKindSetup
{
    LevelPartSetup[] StartParts { get; }
    LevelPartSetup[] LoopParts { get; }
}
