namespace Talvo.Track;

/// <summary>The stretches of one kind. Each time a run changes into the kind it plays one: first the start parts, then the loop parts in turn.</summary>
public interface LevelPartKindSetup
{
    LevelPartSetup[] StartParts { get; }
    LevelPartSetup[] LoopParts { get; }
}
