using Korvat.GUIEngine;
using Talvo.Balance.Data;
using Talvo.Player;
using Talvo.Revive;

namespace Talvo.GUI;

/// <summary>The data shown in the revive popup.</summary>
public sealed record ReviveModel(UserData UserData, ReviveConstraits Constraits, ReviveItemData ReviveItemData) : IGUIModel;
