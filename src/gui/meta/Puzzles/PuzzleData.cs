namespace Talvo.GUI;

/// <summary>A puzzle in the player's collection.</summary>
public class PuzzleData;
