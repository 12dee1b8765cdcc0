using Korvat.GUIEngine;
using Talvo.Player;

namespace Talvo.GUI;

public sealed class MysteryBoxOpenModel(
    UserData userData,
    uint mysteryBoxId,
    uint[] priceTypes,
    int[] priceValues,
    int maxPieces,
    bool isFree
) : IGUIModel
{
    public UserData UserData => userData;

    public uint MysteryBoxId => mysteryBoxId;

    /// <summary>The currency's id.</summary>
    public uint PriceType => priceTypes[0];

    public int PriceValue => priceValues[0];

    /// <summary>How many boxes the second button buys.</summary>
    public int MaxPieces => maxPieces;

    /// <summary>The boxes are opened with keys.</summary>
    public bool IsFree => isFree;
}
