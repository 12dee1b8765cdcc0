using Korvat.GUIEngine;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record MysteryBoxOpenModel(
    UserData UserData,
    uint MysteryBoxId,
    uint[] PriceTypes,
    int[] PriceValues,
    int MaxPieces,
    bool IsFree
) : IGUIModel;

/// <summary>The page on which briefcases are bought and opened.</summary>
public class MysteryBoxOpenController(MysteryBoxOpenModel model) : ClosedScreenController<MysteryBoxOpenModel>(model);
