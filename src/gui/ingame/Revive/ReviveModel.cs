using Talvo.Balance.Data;
using Talvo.Player;
using Talvo.Revive;

namespace Talvo.GUI;

/// <summary>What the revive window shows and offers.</summary>
public sealed record ReviveModel(UserData UserData, ReviveConstraits Constraits, ReviveItemData ReviveItemData);
