using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record CollectablePuzzleModel(PuzzleData Data) : IGUIModel;

/// <summary>Shows the collected pieces of a puzzle.</summary>
public class CollectablePuzzleController(CollectablePuzzleModel model) : ClosedScreenController<CollectablePuzzleModel>(model);
